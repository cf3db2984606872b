import QtQuick
import Scene
import Ui
import "../deposit"

SceneObject {
    component: "WithdrawAmountEntry"
    width: parent.width
    height: column.height

    Column {
        id: column
        width: parent.width
        spacing: Style.gap

        Item {
            width: parent.width
            height: 26
            Label { width: limits.x - Style.gap; height: parent.height; textKey: "WithdrawAmountTitle"; font.weight: Font.DemiBold }
            Label { id: limits; anchors.right: parent.right; height: parent.height; text: field.text === "" ? "" : field.placeholder; color: Skin.textMuted; font.pixelSize: Style.caption }
        }
        TextField {
            id: field
            objectName: "MoneyInputField"
            width: parent.width
            height: 64
            contentType: TextFieldItem.DecimalNumber
            characterLimit: 14
            color: Skin.text
            font { pixelSize: Style.display; weight: Font.Bold }
            leading: Label { objectName: "UnitText"; height: parent.height; color: Skin.money; font { pixelSize: 24; weight: Font.Bold } }
            IconButton { objectName: "CleanInputBtn"; height: parent.height; visible: field.text !== "" && !field.readOnly; icon: "cancel"; size: 20; color: Skin.textMuted }
        }
        Grid {
            id: amounts
            width: parent.width
            topPadding: 6
            columns: width > 480 ? 4 : 3
            columnSpacing: Style.gap
            rowSpacing: 12

            Template {
                objectName: "AmountOptionUnitTemplate"
                SceneObject {
                    id: quick
                    component: "AmountOptionUnit"
                    property string bonus: ""
                    property bool selected: false
                    width: (amounts.width + Style.gap) / amounts.columns - Style.gap
                    height: Style.touch

                    ChoiceTile {
                        objectName: "MainBtn"
                        selected: quick.selected
                        FitLabel {
                            objectName: "QuickAmountText"
                            anchors { fill: parent; margins: 6 }
                            horizontalAlignment: Text.AlignHCenter
                            color: quick.selected ? Skin.accent : Skin.text
                            font { pixelSize: Style.body + 1; weight: Font.Bold }
                        }
                        BonusBubble { text: quick.bonus }
                    }
                }
            }
        }
    }
}
