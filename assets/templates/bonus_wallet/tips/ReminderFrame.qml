import QtQuick
import Scene
import Ui
import "../../kit"

// A daily reminder of the bonus wallet. What lies in it scrolls, below what lapses today.
PopupFrame {
    id: frame
    property alias art: picture.name
    property alias textKey: lead.textKey
    default property alias cards: column.data

    cardWidth: Math.min(width - 2 * 12, 420)
    content: [
        ScrollView {
            id: view
            width: frame.bodyWidth
            height: Math.min(column.height, Math.min(frame.bodyRoom, 660) - foot.height - 12)

            Column {
                id: column
                width: parent.width
                spacing: 10

                HeroCard {
                    width: parent.width
                    height: head.height + (lapsing.visible ? lapsing.height + 6 : 0)
                    radius: Style.radius + 4

                    Item {
                        id: head
                        width: parent.width
                        height: Math.max(92, lead.height + 24)
                        Rays { anchors.centerIn: picture; size: 88 }
                        Art { id: picture; x: 12; anchors.verticalCenter: parent.verticalCenter; size: 66 }
                        Paragraph { id: lead; objectName: "SubText"; x: 92; width: parent.width - x - 12; anchors.verticalCenter: parent.verticalCenter; color: Skin.onHero; font { pixelSize: Style.body; weight: Font.DemiBold } }
                    }
                    Column {
                        id: lapsing
                        objectName: "ResultRect"
                        x: 10
                        y: head.height
                        width: parent.width - 2 * x
                        visible: points.hasAmount || coins.hasAmount
                        spacing: 6
                        LapsingFund { id: points; objectName: "BetEffectiveObj"; art: "gem"; titleKey: "FreezeBonusBetPoints"; amountName: "BetEffectiveAmountText" }
                        LapsingFund { id: coins; objectName: "RecommendCoinObj"; art: "coins"; titleKey: "FreezeBonusUnlockCoins"; amountName: "RecommendCoinAmountText" }
                        Row {
                            anchors.horizontalCenter: parent.horizontalCenter
                            spacing: 6
                            Icon { y: 5; name: "schedule"; size: 18; color: Skin.gold }
                            CountdownLabel { objectName: "ExpireTodayText"; height: 28; color: Skin.onHero }
                        }
                    }
                }
            }
        },
        Column {
            id: foot
            y: view.height + 12
            width: frame.bodyWidth
            spacing: 4
            Row {
                spacing: Style.gap
                Button { id: later; objectName: "UseLaterBtn"; width: foot.width * 0.38; kind: "secondary"; textKey: "PopFreezeBonusTipsUseLater" }
                Button { objectName: "UseNowBtn"; width: foot.width - later.width - Style.gap; textKey: "PopupUseFreezeBonusConfirm"; Shine {} }
            }
            HideTodayToggle {}
        }
    ]
}
