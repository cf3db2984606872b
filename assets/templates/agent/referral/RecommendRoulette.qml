import QtQuick
import Scene
import Ui
import "../../kit"
import "../../kit/wheel"

// The referral wheel with its headline, prize and rules, for a hero ground. It is as high as all of that; what has
// to be seen at once is fitted into the "room" of its parent. What lies in it stands behind the wheel.
SceneObject {
    id: roulette
    property alias metal: wheel.metal
    property alias tint: wheel.tint
    property alias bare: wheel.bare
    property alias bareHub: wheel.bareHub
    // The art on either side of the wheel's foot.
    property string leftArt: "coins"
    property string rightArt: "gift"
    default property alias dressing: behind.data
    readonly property alias angle: wheel.angle
    readonly property alias sliceAngle: wheel.step

    // Set by the component.
    property bool spinning: false
    property bool canSpin: false
    property bool canDeposit: false
    property bool failed: false
    property alias spinText: wheel.hubText
    property int wins: 0
    onWinsChanged: burst.play()

    component: "RecommendRouletteComponent"
    width: parent ? parent.width : 0
    height: foot.y + foot.height + Style.pad

    data: [
        Rays { x: (parent.width - size) / 2; y: wheel.y + (wheel.size - size) / 2; size: 1.3 * wheel.size; turns: false },
        Column {
            id: head
            x: Style.touch
            y: Style.pad
            width: parent.width - 2 * x
            HeroParagraph { textKey: "RecommendRouletteGetTheBonus"; visible: best.text !== ""; color: Skin.onHero; lineHeight: 1; font { pixelSize: Style.body; weight: Font.DemiBold } }
            Label {
                id: best
                objectName: "GetTheBonusRateText"
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                color: Skin.gold
                style: Text.Raised
                styleColor: Skin.shadow
                font { pixelSize: Style.display + 12; weight: Font.Black }
            }
        },
        Burst { id: burst; anchors.centerIn: wheel; reach: 0.85 * wheel.size; playsAtOnce: false },
        Item { id: behind; anchors.fill: wheel },
        PrizeWheel {
            id: wheel
            objectName: "Wheel"
            anchors.horizontalCenter: parent.horizontalCenter
            y: head.y + head.height + 14
            // The wheel's size is the same with and without a prize below it.
            hubWorks: roulette.canSpin
            size: Math.max(220, Math.min(roulette.width - 2 * Style.margin, 400, (roulette.parent ? roulette.parent.room : 0) - y - 196))  // qmllint disable
            duration: 3
            rounds: 8
            pause: 1
            slice: Component {
                FitLabel {
                    text: parent.prize.text  // qmllint disable
                    topPadding: 5 * wheel.unit
                    horizontalAlignment: Text.AlignHCenter
                    verticalAlignment: Text.AlignTop
                    color: parent.ink  // qmllint disable
                    style: wheel.bare ? Text.Outline : Text.Normal
                    styleColor: Skin.heroDeep
                    font { pixelSize: Math.round(7.4 * wheel.unit); weight: Font.Black }
                }
            }
        },
        Art { x: wheel.x - 0.1 * size; y: wheel.y + wheel.size - 0.9 * size; visible: !wheel.bare; name: roulette.leftArt; tint: wheel.tint; size: 0.24 * wheel.size },
        Art { x: wheel.x + wheel.size - 0.9 * size; y: wheel.y + wheel.size - 0.9 * size; visible: !wheel.bare; name: roulette.rightArt; tint: wheel.tint; size: 0.24 * wheel.size },
        Column {
            id: foot
            x: Style.pad
            y: wheel.y + wheel.size + Style.pad
            width: parent.width - 2 * x
            spacing: 10

            Rectangle {
                width: parent.width
                height: Math.max(64, news.height + 2 * Style.gap)
                visible: prize.text + status.text + spins.text + countdown.text !== ""
                radius: Style.radius
                color: Qt.darker(Skin.heroDeep, 1.3)
                border { width: 1; color: Qt.alpha(Skin.gold, 0.5) }

                Label { id: prize; objectName: "BonusRateText"; x: 14; height: parent.height; color: Skin.gold; font { pixelSize: Style.display + 4; weight: Font.Black } }
                Column {
                    id: news
                    x: prize.text === "" ? 14 : prize.x + prize.width + 12
                    width: parent.width - x - 12
                    anchors.verticalCenter: parent.verticalCenter
                    spacing: 2
                    Paragraph { id: status; objectName: "StatusText"; color: Skin.onHero; lineHeight: 1; font.weight: Font.DemiBold }
                    Paragraph { id: spins; objectName: "SpinTickText"; color: Skin.onHeroMuted; lineHeight: 1 }
                    Paragraph { id: countdown; objectName: "CountdownText"; color: Skin.gold; lineHeight: 1; font.weight: Font.DemiBold }
                }
            }
            HeroParagraph { visible: roulette.failed; textKey: "RecommendRouletteLoadFailed"; color: Skin.onHero }
            RetryButton { objectName: "ReloadButton"; width: parent.width; visible: roulette.failed }
            Row {
                id: buttons
                readonly property real each: roulette.canSpin && roulette.canDeposit ? (foot.width - spacing) / 2 : foot.width
                spacing: 10
                Button {
                    objectName: "PlanSpinButton"
                    width: buttons.each
                    height: 52
                    visible: roulette.canSpin
                    interactable: !roulette.spinning
                    kind: roulette.canDeposit ? "secondary" : "gold"
                    textKey: "RecommendRouletteSpin"
                    Shine { visible: !roulette.spinning && !roulette.canDeposit }
                }
                Button {
                    objectName: "PlanDepositButton"
                    width: buttons.each
                    height: 52
                    visible: roulette.canDeposit
                    interactable: !roulette.spinning
                    kind: "gold"
                    textKey: "RecommendRouletteDeposit"
                    Shine { visible: !roulette.spinning }
                }
            }
            Article { objectName: "ActivityDescriptionText"; topPadding: 4; leftPadding: 4; rightPadding: 4; color: Skin.onHeroMuted; font.pixelSize: Style.caption - 1 }
        }
    ]
}
