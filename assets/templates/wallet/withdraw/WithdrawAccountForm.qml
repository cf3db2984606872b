import QtQuick
import Scene
import Ui
import "../../kit"
import "../payment"

SceneObject {
    id: form
    component: "WithdrawAccountForm"
    property bool hasFields: false
    property bool canEdit: false
    property bool editing: false
    property bool onFile: false
    property bool orderable: true

    visible: hasFields
    width: parent.width
    height: card.height

    PayCard {
        id: card

        Item {
            width: parent.width
            height: 24
            Label { width: edit.visible ? edit.x : parent.width; height: parent.height; textKey: "WithdrawAccountTitle"; font.weight: Font.DemiBold }
            Button {
                id: edit
                objectName: "EditBtn"
                anchors { right: parent.right; rightMargin: -Style.gap; verticalCenter: parent.verticalCenter }
                width: Math.ceil(textWidth) + 48
                visible: form.canEdit && !form.editing
                kind: "quiet"
                icon: "edit"
                textKey: "WithdrawEditAccount"
            }
        }
        Column {
            width: parent.width
            spacing: 12
            Template { objectName: "DepositInputUnitTemplate"; AccountField {} }
        }
        Row {
            id: buttons
            readonly property real room: card.width - 2 * Style.pad
            visible: form.editing || !(form.onFile || form.orderable)
            spacing: Style.gap
            Button { objectName: "CancelEditBtn"; width: (buttons.room - Style.gap) / 2; visible: form.editing; kind: "secondary"; textKey: "Cancel" }
            Button { objectName: "BindBtn"; width: form.editing ? (buttons.room - Style.gap) / 2 : buttons.room; textKey: "WithdrawBindAccount" }
        }
    }
}
