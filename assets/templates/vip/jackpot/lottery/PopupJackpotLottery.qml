import QtQuick
import Scene
import Ui
import ".."

PopupFrame {
    id: popup
    property bool fixed: false

    component: "PopupJackpotLottery"
    titleKey: "JackpotLotteryJoinTitle"

    Column {
        width: popup.bodyWidth
        spacing: 12

        HeroCard {
            width: parent.width
            height: popup.fixed ? 164 : 112
            radius: Style.radius
            Rays { anchors.centerIn: ticket; size: 110 }
            Art { id: ticket; anchors.horizontalCenter: parent.horizontalCenter; y: 12; name: "ticket"; size: 88 }
            Column {
                x: Style.pad
                y: 100
                width: parent.width - 2 * x
                visible: popup.fixed
                Label { width: parent.width; height: 20; textKey: "JackpotLotteryFixedStake"; horizontalAlignment: Text.AlignHCenter; color: Skin.onHeroMuted; font.pixelSize: Style.caption }
                FitLabel { objectName: "FixedAmount"; width: parent.width; height: 32; horizontalAlignment: Text.AlignHCenter; color: Skin.gold; font.pixelSize: Style.title + 4; font.weight: Font.Black }
            }
        }
        CoinBalance { figureName: "BalanceText" }
        CoinField { objectName: "JoinCurrencyInput"; visible: !popup.fixed }
        Paragraph { objectName: "RemindText" }
        Button { objectName: "SubmitButton"; width: parent.width; textKey: "JackpotLotteryJoin" }
    }
}
