import QtQuick
import Scene
import Ui
import "../../kit"
import "../rewards"

ActivityFrame {
    id: window
    // "wait", "noDeposit", "apply", "deposit", "bet", "earned", "over"; empty without an offer
    property string step: ""
    property bool counting: false
    property bool hasProgress: false
    readonly property var notes: ({ deposit: "SevenDayDepositEnds", wait: "SevenDayApplyOpens", apply: "SevenDayCanApply", bet: "SevenDayCanPlay", noDeposit: "SevenDayNoDeposit", over: "SevenDayOver" })

    component: "SevenDayBonusWnd"
    hero: offer
    footer: [
        DueRewardBar { objectName: "Due" },
        ClaimBar { visible: window.step === "apply"; buttonName: "ParticipateActivityBtn"; buttonKey: "CustomActivityApply" },
        ClaimBar { visible: window.step === "deposit" || window.step === "noDeposit"; buttonName: "DepositNowBtn"; buttonKey: "DayFirstRechargeWndDepositBtn"; icon: "add_circle" }
    ]

    RewardHero {
        id: offer
        visible: window.step !== ""
        art: window.step === "earned" ? "chest_open" : window.step === "apply" ? "chest_due" : "calendar"

        SevenDayTrack { done: ({ deposit: 1, bet: 2, earned: 3 })[window.step] ?? 0; visible: window.step !== "over" }
        Rectangle {
            width: parent.width
            height: standing.height + 20
            visible: window.step in window.notes && (window.counting || (window.step !== "deposit" && window.step !== "wait"))
            radius: Style.radius
            color: Skin.heroDeep
            border { width: 1; color: Qt.alpha(Skin.gold, 0.2) }
            Column {
                id: standing
                anchors.centerIn: parent
                width: parent.width - 24
                HeroParagraph { textKey: window.notes[window.step] ?? "SevenDayOver"; color: Skin.onHero }
                CountdownLabel { objectName: "DountdownTimerText"; width: parent.width; visible: window.counting; horizontalAlignment: Text.AlignHCenter; color: Skin.gold; font { pixelSize: Style.display; weight: Font.Bold } }
            }
        }
    }
    Card {
        objectName: "PromotionProgressObj"
        width: parent.width
        height: 128
        visible: window.step !== "" && window.hasProgress
        Art { x: Style.pad; y: 14; name: "chest"; size: 48 }
        Label { x: 76; y: 14; width: parent.width - x - Style.pad; height: 20; textKey: "SevenDayFrozenBonus"; color: Skin.textMuted; font.pixelSize: Style.caption }
        CountUp { objectName: "FrozenBonusText"; x: 76; y: 34; width: parent.width - x - Style.pad; height: 28; font.pixelSize: Style.title + 2 }
        Label { x: Style.pad; y: 68; width: parent.width - 2 * x; height: 20; textKey: "SevenDayValidBets"; color: Skin.textMuted; font.pixelSize: Style.caption }
        TextProgressBar { objectName: "CumulativeBetBar"; x: Style.pad; y: 90; width: parent.width - 2 * x }
    }
    TermsCard {
        visible: terms.text !== ""
        Article { id: terms; objectName: "DetailText" }
    }
    EmptyState { width: parent.width; visible: window.step === ""; textKey: "AccountDetailNoDataActivities" }
}
