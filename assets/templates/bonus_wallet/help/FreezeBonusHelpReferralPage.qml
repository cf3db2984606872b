import QtQuick
import Scene
import Ui

SceneObject {
    id: page
    property bool isTotal: false
    property bool offersAllocation: false
    property alias loading: rates.loading

    component: "FreezeBonusHelpReferralPage"
    width: parent.width
    height: column.height

    Column {
        id: column
        width: parent.width
        spacing: 12

        HelpHeading { art: "friends"; titleKey: "PopFreezeBonusHelpReferralTitle"; textKey: "PopFreezeBonusHelpReferralLead" }
        HelpStep { number: 1; textName: "EarnText"; textKey: page.isTotal ? "PopFreezeBonusHelpSubTextR_1_2" : "PopFreezeBonusHelpSubTextR_1" }
        RateTable {
            id: rates
            titleKey: page.isTotal ? "PopFreezeBonusHelpSubTextR_3_2" : "PopFreezeBonusHelpSubTextR_3"
            rateKey: "PopFreezeBonusHelpRate"
            Template {
                objectName: "RateTemplate"
                visible: false
                SceneObject {
                    component: "FreezeBonusRewardRateUnit"
                    width: parent ? parent.width : 0
                    height: 38
                    Rectangle { anchors.fill: parent; radius: Style.radiusSmall; color: Skin.surfaceRaised }
                    Label { objectName: "AmountText"; x: 12; height: parent.height }
                    Label { objectName: "RewardRateText"; anchors.right: percent.left; height: parent.height; color: Skin.money; font.weight: Font.Bold }
                    Label { id: percent; anchors { right: parent.right; rightMargin: 12 } height: parent.height; text: "%"; color: Skin.money; font.weight: Font.Bold }
                }
            }
        }
        Button { objectName: "InviteBtn"; width: parent.width; icon: "group_add"; textKey: "FreezeBonusInviteFriends" }
        HelpStep { number: 2; textKey: "PopFreezeBonusHelpSubTextR_2" }
        ExampleBox { ExampleCard { offersCoins: true } }
        AutoArea { visible: page.offersAllocation }
        Paragraph { objectName: "Part6TextObj"; visible: !page.offersAllocation; textKey: "PopFreezeBonusHelpCoinsByHand" }
        Button { objectName: "BonusBtn"; width: parent.width; kind: "secondary"; icon: "arrow_back"; textKey: "PopFreezeBonusHelpBetTitle" }
    }
}
