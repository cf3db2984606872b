import QtQuick
import Scene
import Ui

Rectangle {
    radius: Style.radius
    color: Skin.surface
    border.width: 1
    border.color: Skin.line
}
