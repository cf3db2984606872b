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
            visible: form.editing
            spacing: Style.gap
            Button { id: cancel; objectName: "CancelEditBtn"; width: (card.width - 2 * Style.pad - Style.gap) / 2; kind: "secondary"; textKey: "Cancel" }
            Button { objectName: "BindBtn"; width: cancel.width; textKey: "WithdrawBindAccount" }
        }
    }
}
