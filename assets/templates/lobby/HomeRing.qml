import QtQuick
import Scene
import Ui

Rectangle {
    anchors.centerIn: parent
    height: width
    radius: width / 2
    color: Qt.alpha(Skin.gold, 0.1)
}
