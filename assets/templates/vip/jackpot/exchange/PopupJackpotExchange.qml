import QtQuick
import Scene
import Ui
import ".."

PopupFrame {
    id: popup

    component: "PopupJackpotExchange"
    titleKey: "JackpotExchangeTitle"

    Column {
        width: popup.bodyWidth
        spacing: 12

        CoinBalance { figureName: "BalanceText" }
        CoinField { objectName: "MoneyInputField"; placeholderKey: "JackpotExchangePlaceholder" }
        HeroCard {
            width: parent.width
            height: 92
            radius: Style.radius
            Art { anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter } name: "wallet"; size: 64 }
            Label { x: Style.pad; y: 14; width: parent.width - 100; height: 20; textKey: "JackpotExchangeYield"; color: Skin.onHeroMuted; font.pixelSize: Style.caption }
            FitLabel { objectName: "ExchangeAmount"; x: Style.pad; y: 36; width: parent.width - 100; height: 42; color: Skin.gold; font.pixelSize: Style.display + 4; font.weight: Font.Black }
        }
        Paragraph { objectName: "RemindText" }
        Button { objectName: "SubmitButton"; width: parent.width; textKey: "JackpotExchangeSubmit" }
    }
}
