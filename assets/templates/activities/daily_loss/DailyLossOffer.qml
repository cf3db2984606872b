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

            visible: offer.hasRewards
            art: due ? "chest_due" : "shield"

            HeroCountdown { objectName: "TimeText" }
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
                    Label { objectName: "FreeBonusText"; width: parent.width; color: Skin.money; font { pixelSize: Style.title; weight: Font.Black } fontSizeMode: Text.HorizontalFit; minimumPixelSize: Style.tiny }
                }
            }
        }
        Paragraph { objectName: "RemindText"; visible: offer.hasRewards && text !== ""; topPadding: 4; horizontalAlignment: Text.AlignHCenter; color: Skin.text; font.weight: Font.Medium }
        Column {
            width: parent.width
            spacing: Style.gap

            Template { objectName: "TierTemplate"; RechargeRebateUnit {} }
        }
        Card {
            objectName: "NoneFreeBonus"
            width: parent.width
            height: Math.max(88, none.height + 2 * Style.pad)
            visible: !offer.hasRewards

            Art { x: Style.pad; anchors.verticalCenter: parent.verticalCenter; name: "chest"; size: 60 }
            Paragraph { id: none; x: 92; width: parent.width - x - Style.pad; anchors.verticalCenter: parent.verticalCenter; textKey: "DailyLossNothingToClaim"; font.pixelSize: Style.body }
        }
    }
}
