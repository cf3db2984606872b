import QtQuick
import Scene
import Ui

// The field for the amount, in large figures, with the account's limits.
HeroCard {
    width: parent.width
    height: column.height + 2 * Style.pad
    border.color: Qt.alpha(Skin.gold, field.editing ? 1 : 0.25)

    Art { anchors { right: parent.right; top: parent.top; rightMargin: 12; topMargin: 4 } name: "coins"; size: 44 }
    Column {
        id: column
        x: Style.pad
        y: Style.pad
        width: parent.width - 2 * Style.pad
        spacing: 6

        Paragraph { width: parent.width - Style.touch; textKey: "DepositAmountTitle"; color: Skin.onHeroMuted; font.weight: Font.DemiBold }
        TextFieldItem {
            id: field
            objectName: "MoneyInputField"
            width: parent.width
            height: 54
            leftPadding: unit.width + 10
            rightPadding: 44
            verticalAlignment: TextInput.AlignVCenter
            contentType: TextFieldItem.DecimalNumber
            characterLimit: 14
            color: Skin.onHero
            selectionColor: Skin.gold
            selectedTextColor: Skin.onGold
            font { family: Style.font; pixelSize: text.length > 9 ? Style.display : 40; weight: Font.Black }

            Label { id: unit; objectName: "UnitText"; height: parent.height; color: Skin.gold; font { pixelSize: Style.display; weight: Font.Bold } }
            Label {
                visible: field.text === "" && !field.editing
                x: field.leftPadding
                width: field.width - x
                height: parent.height
                textKey: "InputMoneyPlaceholder"
                color: Skin.onHeroMuted
                font.pixelSize: Style.title
            }
            IconButton { objectName: "CleanInputBtn"; x: parent.width - 40; anchors.verticalCenter: parent.verticalCenter; icon: "cancel"; size: 20; color: Skin.onHeroMuted }
        }
        Rectangle { width: parent.width; height: 1; color: field.editing ? Skin.gold : Qt.alpha(Skin.onHero, 0.2) }
        Paragraph { objectName: "DepositMoneyTitleText"; topPadding: 2; lineHeight: 1; color: Skin.onHeroMuted }
    }
}
