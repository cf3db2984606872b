import QtQuick
import Scene
import Ui

// The layer of toasts. It takes no presses, so that the player can play on below it.
SceneObject {
    component: "ToastWnd"
    anchors.fill: parent

    SafeArea { id: safe }
    Item {
        id: area
        objectName: "UnitGroupRect"
        property real raisedBy: 0
        property bool atHead: false
        anchors.horizontalCenter: parent.horizontalCenter
        // Toasts at the foot of the screen leave room for a bar with a button.
        y: atHead ? safe.y + Style.barHeight + Style.gap : safe.y + safe.height - 2 * Style.barHeight - 240
        width: Math.min(parent.width - 2 * Style.margin, 420)
        height: 240 - raisedBy

        Column {
            id: group
            objectName: "VerticalGroup"
            y: area.atHead ? 0 : area.height - height
            width: parent.width
            spacing: Style.gap
        }
    }
    Template {
        objectName: "ToastUnitTemplate"

        SceneObject {
            id: unit
            objectName: "ToastUnit"
            component: "ToastUnit"
            property bool marked: false
            width: group.width
            height: Math.max(44, toastText.implicitHeight + 24)

            // The toast has the colour of the skin's texts, so that it stands out from every card.
            Rectangle {
                anchors.horizontalCenter: parent.horizontalCenter
                width: toastText.x + toastText.contentWidth + Style.margin
                height: parent.height
                radius: Style.radiusLarge
                color: Skin.text
                border.color: Qt.alpha(Skin.background, 0.5)

                Icon {
                    objectName: "ExclamationMark"
                    visible: unit.marked
                    x: Style.pad - 2
                    anchors.verticalCenter: parent.verticalCenter
                    name: "error"
                    size: 20
                    color: Skin.background
                }
                Label {
                    id: toastText
                    objectName: "ToastText"
                    x: unit.marked ? 42 : Style.margin
                    width: unit.width - x - Style.margin
                    anchors.verticalCenter: parent.verticalCenter
                    wrapMode: Text.Wrap
                    color: Skin.background
                    font.weight: Font.DemiBold
                }
            }
        }
    }
}
