import QtQuick
import Scene
import Ui
import "../../kit"

SceneObject {
    id: offer

    property bool hasRewards: false
    property bool hasDeposit: false
    property alias hero: hero

    objectName: "Offer"
    component: "DailyLossOffer"
    width: parent.width
    height: blocks.height

    Column {
        id: blocks

        width: parent.width
        spacing: Style.gap

        RewardHero {
            id: hero

            art: due ? "chest_due" : "shield"

            HeroCountdown { objectName: "TimeText"; visible: offer.hasRewards }
            ClaimBar { visible: offer.hasDeposit && !hero.due; buttonName: "DepositButton"; buttonKey: ""; icon: "add_circle" }
        }
        Column {
            width: parent.width
            spacing: Style.gap

            Template {
                objectName: "FreeBonusTemplate"

                DuePrizeRow {
                    component: "DailyLossFreeBonusUnit"
                    art: "gift"
                    buttonName: "ReceiveBtn"

                    Paragraph { textKey: "DailyLossFreeBonus"; color: Skin.text; lineHeight: 1; font.weight: Font.DemiBold }
                    FitLabel { objectName: "FreeBonusText"; width: parent.width; color: Skin.money; font { pixelSize: Style.title; weight: Font.Black } }
                }
            }
        }
        Paragraph { objectName: "RemindText"; visible: offer.hasRewards && text !== ""; topPadding: 4; horizontalAlignment: Text.AlignHCenter; color: Skin.text; font.weight: Font.DemiBold }
        Column {
            width: parent.width
            spacing: Style.gap

            Template { objectName: "TierTemplate"; RechargeRebateUnit {} }
        }
    }
}
