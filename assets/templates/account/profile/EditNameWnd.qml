import QtQuick
import Scene
import Ui
import ".."

PopupFrame {
    id: popup
    component: "EditNameWnd"
    titleKey: "EditNameWndTitle"

    Column {
        width: popup.bodyWidth
        spacing: 12

        Rectangle {
            id: ring
            anchors.horizontalCenter: parent.horizontalCenter
            width: 96
            height: 96
            radius: 48
            color: "transparent"
            border { width: 2; color: Skin.goldDeep }
            Avatar { objectName: "Preview"; anchors.centerIn: parent; width: 86 }
        }
        InputField { id: name; objectName: "NameField"; width: parent.width; icon: "badge"; titleKey: "EditNameWndNickname" }
        Label { id: caption; width: parent.width; visible: choices.visible; textKey: "EditNameWndAvatar"; color: Skin.textMuted; font.pixelSize: Style.caption }
        Item {
            objectName: "AvatarSpinner"
            width: parent.width
            height: 96
            Spinner { anchors.centerIn: parent }
        }
        ScrollView {
            id: choices
            visible: grid.children.length > 0
            width: parent.width
            height: Math.min(grid.height, popup.bodyRoom - ring.height - name.height - caption.height - buttons.height - 48)
            Grid {
                id: grid
                objectName: "AvatarContent"
                readonly property real cell: Math.floor((choices.width - spacing * (columns - 1)) / columns)
                columns: 4
                spacing: 10
            }
        }
        Row {
            id: buttons
            spacing: 12
            topPadding: 4
            Button { objectName: "CancelButton"; width: (popup.bodyWidth - 12) / 2; kind: "secondary"; textKey: "Cancel" }
            Button { objectName: "ConfirmButton"; width: (popup.bodyWidth - 12) / 2; textKey: "EditNameWndSave" }
        }
    }
    Template {
        objectName: "EditAvatarUnitTemplate"
        SceneObject {
            id: unit
            component: "EditAvatarUnit"
            property bool selected: false
            width: grid.cell
            height: width

            ButtonItem {
                objectName: "AvatarChoice"
                anchors.fill: parent
                scale: pressed ? 0.94 : 1
                Avatar { objectName: "AvatarImage"; anchors.centerIn: parent; width: parent.width - 10 }
                Rectangle {
                    objectName: "SelectFrame"
                    anchors.fill: parent
                    visible: unit.selected
                    radius: width / 2
                    color: "transparent"
                    border { width: 3; color: Skin.accent }
                    Rectangle {
                        anchors { right: parent.right; bottom: parent.bottom }
                        width: 22
                        height: 22
                        radius: 11
                        color: Skin.accent
                        Icon { anchors.centerIn: parent; name: "check"; size: 16; color: Skin.onAccent }
                    }
                }
            }
        }
    }
}
