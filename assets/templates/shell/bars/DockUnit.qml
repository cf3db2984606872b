import QtQuick
import Scene
import Ui

// A button of the floating menu. Only the chosen one shows its name.
MenuUnit {
    id: menu

    Behavior on width { NumberAnimation { duration: Style.smooth; easing.type: Easing.OutCubic } }

    Item {
        y: 4
        width: parent.width
        height: 60

        Rectangle {
            anchors { fill: parent; topMargin: 7; bottomMargin: 7 }
            radius: height / 2
            visible: menu.selected || menu.pressed
            color: Skin.accentSoft
        }
        Row {
            anchors.centerIn: parent
            spacing: 6

            MenuSign { id: sign; unit: menu }
            MenuName {
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(implicitWidth, menu.width - sign.width - 30)
                visible: menu.selected
                unit: menu
                font.pixelSize: Style.caption
            }
        }
    }
}
