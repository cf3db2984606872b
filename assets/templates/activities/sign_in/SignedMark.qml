import QtQuick
import Scene
import Ui

Rectangle {
    width: 22
    height: 22
    radius: 11
    color: Skin.success
    Icon { anchors.centerIn: parent; name: "check"; size: 16; color: Skin.onStatus }
}
