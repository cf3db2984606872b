import QtQuick
import Scene
import Ui
import "../cards"

HelpFrame {
    id: guide
    property int page: 0
    readonly property int lastPage: 2

    component: "PopFirstUserFreezeBonus"
    titleKey: "FreezeBonusGuideTitle"
    footHeight: Style.touch + 18
    foot: [
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 6
            Repeater {
                model: guide.lastPage + 1
                Rectangle {
                    width: index === guide.page ? 22 : 7
                    height: 7
                    radius: 4
                    color: index === guide.page ? Skin.accent : Qt.alpha(Skin.textMuted, 0.35)
                    Behavior on width { NumberAnimation { duration: Style.smooth } }
                }
            }
        },
        Button { id: back; objectName: "ForwardBtn"; y: 18; width: parent.width * 0.38; visible: guide.page > 0; kind: "secondary"; textKey: "FreezeBonusGuideBack" },
        Button { id: next; objectName: "NextBtn"; x: back.visible ? back.width + Style.gap : 0; y: 18; width: parent.width - x; visible: guide.page < guide.lastPage; textKey: "FreezeBonusGuideNext" },
        Button { objectName: "DoneBtn"; x: next.x; y: 18; width: next.width; visible: !next.visible; textKey: "FreezeBonusGuideDone" }
    ]

    Column {
        objectName: "Page1Obj"
        width: parent.width
        visible: guide.page === 0
        spacing: 12
        HelpHeading { art: "chest_due"; titleKey: "FreezeBonusGuideCardsTitle"; textKey: "FreezeBonusGuideCardsLead" }
        HelpStep { number: 1; textKey: "FreezeBonusGuideFrozen" }
        ExampleBox { ExampleCard { objectName: "FrozenCard" } }
        HelpStep { number: 2; textKey: "FreezeBonusGuidePlayable" }
        ExampleBox { ExampleCard { objectName: "PlayableCard" } }
    }
    Column {
        objectName: "Page2Obj"
        width: parent.width
        visible: guide.page === 1
        spacing: 12
        HelpHeading { art: "chest_open"; titleKey: "FreezeBonusGuideFundsTitle"; textKey: "FreezeBonusGuideFundsLead" }
        HelpStep { number: 1; textKey: "FreezeBonusGuideFunds" }
        ExampleBox {
            HeroCard {
                width: parent.width
                height: coins.y + coins.height + 6
                radius: Style.radius
                FundUnit { id: points; objectName: "BetVolume"; x: 6; y: 6; width: parent.width - 12; art: "gem"; titleKey: "FreezeBonusBetPoints"; opens: false }
                FundUnit { id: coins; objectName: "RecommendCoin"; x: 6; y: points.height + 12; width: points.width; art: "coins"; titleKey: "FreezeBonusUnlockCoins"; opens: false }
            }
        }
        HelpStep { number: 2; textKey: "FreezeBonusGuideSpend" }
        ExampleBox {
            ExampleCard { objectName: "LargeCard"; offersCoins: true; pointsAtCoins: true }
            ExampleCard { objectName: "SmallCard"; offersCoins: true }
        }
    }
    HelpPages { visible: guide.page === 2 }
}
