import QtQuick
import Scene
import Ui

// A stage of the three-deposit bonus. The one that the player can work on has a rich head.
SceneObject {
    id: stage
    // "notStart", "apply", "bet", "earned" or "unable"
    property string step: "notStart"
    property int number: 1
    readonly property bool current: step === "apply" || step === "bet"
    readonly property var tags: ({ notStart: "ThreeRechargeNotStarted", bet: "ThreeRechargeFrozen", earned: "ThreeRechargeEarned", unable: "ThreeRechargeMissed" })

    component: "ThreeRechargeStageUnit"
    width: parent ? parent.width : 0
    height: foot.y + foot.height + (step === "apply" ? 12 : 4)

    Card { anchors.fill: parent; radius: Style.radiusLarge; border.color: stage.current ? Skin.goldDeep : Skin.line }
    Item {
        id: head
        x: 6
        y: 6
        width: parent.width - 12
        height: words.height + (stage.current ? 28 : 12)

        HeroCard { anchors.fill: parent; visible: stage.current; radius: Style.radiusLarge - 5 }
        Rays { anchors.centerIn: picture; size: 100; visible: stage.current; turns: stage.step === "apply" }
        Art {
            id: picture
            anchors { horizontalCenter: parent.right; horizontalCenterOffset: -54; verticalCenter: parent.verticalCenter }
            size: stage.current ? 80 : 60
            name: stage.step === "earned" ? "chest_open" : stage.step === "apply" ? "chest_due" : "chest"
            opacity: stage.step === "unable" ? 0.4 : 1
        }
        Column {
            id: words
            x: 10
            y: stage.current ? 14 : 10
            width: parent.width - 114
            spacing: 2

            Item {
                width: parent.width
                height: 24
                Rectangle {
                    width: 24
                    height: 24
                    radius: 12
                    color: stage.current ? Skin.gold : stage.step === "earned" ? Skin.success : Skin.surfaceRaised
                    Label { anchors.centerIn: parent; text: stage.number; color: stage.current ? Skin.onGold : stage.step === "earned" ? Skin.onStatus : Skin.text; font { pixelSize: Style.caption; weight: Font.Bold } }
                }
                Label { objectName: "StageTitle"; x: 32; width: parent.width - x; height: 24; color: stage.current ? Skin.onHero : Skin.text; font.weight: Font.DemiBold }
            }
            CountUp {
                objectName: "StageAmount"
                width: parent.width
                color: stage.current ? Skin.gold : stage.step === "unable" ? Skin.textMuted : Skin.money
                font { pixelSize: stage.current ? Style.display + 8 : Style.title + 4; weight: Font.Black }
            }
            Paragraph { objectName: "MaxBonusText"; color: stage.current ? Skin.onHeroMuted : Skin.textMuted }
        }
    }
    Column {
        id: lines
        x: Style.pad
        y: head.y + head.height + (stage.current ? 12 : 4)
        width: parent.width - 2 * Style.pad
        spacing: 6

        TextProgressBar { objectName: "BetBar"; width: parent.width; visible: stage.step === "bet" }
        Column { objectName: "originTextObj"; width: parent.width; Article { objectName: "ContentText"; color: Skin.text } }
        WebPage { width: parent.width; visible: false }
        Paragraph { objectName: "LimitText"; font.pixelSize: Style.tiny }
    }
    Item {
        id: foot
        x: Style.pad
        y: lines.y + lines.height + (stage.step === "apply" ? Style.gap : 0)
        width: parent.width - Style.pad - Style.gap
        height: Style.touch

        StateTag {
            objectName: "StageTag"
            anchors.verticalCenter: parent.verticalCenter
            visible: stage.step in stage.tags
            textKey: stage.tags[stage.step] ?? "ThreeRechargeNotStarted"
            ink: stage.step === "earned" ? Skin.success : stage.step === "bet" ? Skin.accent : Skin.textMuted
        }
        Button { objectName: "ReceiveBtn"; width: terms.x - Style.gap; visible: stage.step === "apply"; kind: "gold"; icon: "add_circle"; textKey: "DayFirstRechargeWndDepositBtn"; Shine {} }
        Button { id: terms; objectName: "TermsBtn"; anchors.right: parent.right; width: textWidth + 46; kind: "quiet"; icon: "info"; textKey: "ActivityTermsLink" }
    }
}
