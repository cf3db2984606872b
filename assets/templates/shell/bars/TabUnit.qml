import QtQuick
import Scene
import Ui

MenuUnit {
    id: menu

    Rectangle {
        id: plate
        anchors.horizontalCenter: parent.horizontalCenter
        y: 7
        width: Math.min(52, parent.width - 6)
        height: 30
        radius: 15
        color: menu.selected || menu.pressed ? Skin.accentSoft : "transparent"

        MenuSign { anchors.centerIn: parent; unit: menu }
    }
    MenuName { y: plate.y + plate.height + 2; unit: menu }
}
