import QtQuick
import Scene
import Ui
import "../../kit"
import "../../account/security"

ActivityFrame {
    id: window
    component: "RookieWnd"
    hero: offer
    property bool isSupport: true
    // "quests", "due", "result" or "none"
    property string panel: "none"
    // "shown", "failed" or "none"
    property string channels: "none"
    property bool loggedIn: false
    property bool needsPhone: true
    property bool taskPass1: false
    property bool taskPass2: false
    property bool taskPass3: false
    property bool granted: false
    property var questNames: []
    property var activityTips: []
    readonly property bool running: panel === "quests" || panel === "due"

    footer: ClaimBar { visible: window.panel === "due"; buttonName: "ClaimRewardBtn"; buttonKey: "NewbieBonusClaim"; icon: "redeem" }

    EmptyState { visible: window.panel === "none"; width: parent.width; textKey: "AccountDetailNoDataActivities" }
    RewardHero {
        id: offer
        visible: window.running
        art: due ? "chest_due" : "chest"
        due: window.panel === "due"
        captionKey: due ? "ActivityReadyToClaim" : "ActivityUpTo"
        StepMeter { width: parent.width; reached: window.taskPass1 + window.taskPass2 + window.taskPass3 }
    }
    Column {
        visible: window.running
        width: parent.width
        spacing: Style.gap

        RookieQuest {
            number: 1
            names: window.questNames
            icon: window.needsPhone ? "smartphone" : "person_add"
            titleKey: window.needsPhone ? "NewbieBonusQuestPhone" : "NewbieBonusQuestMember"
            passed: window.taskPass1
            Button { objectName: "RegisterBtn"; visible: !window.loggedIn; width: parent.width; textKey: "HomeRegister" }
            Button { objectName: "VerifyPhoneBtn"; visible: window.loggedIn && !window.taskPass1; width: parent.width; textKey: "SecurityCenterVerifyRewardBtn" }
        }
        RookieQuest {
            number: 2
            names: window.questNames
            icon: "account_balance"
            titleKey: "NewbieBonusQuestAccount"
            passed: window.taskPass2
            WithdrawalAccountList { objectName: "AccountList"; visible: window.channels === "shown"; unfolds: true }
            ChannelsFailed { visible: window.channels === "failed"; buttonName: "ReloadChannelsButton" }
        }
        RookieQuest {
            number: 3
            names: window.questNames
            icon: "login"
            titleKey: "NewbieBonusQuestApp"
            passed: window.taskPass3
            Button { objectName: "LoginBtn"; visible: window.isSupport && !window.loggedIn; width: parent.width; kind: "secondary"; textKey: "HomeLogin" }
            Paragraph { objectName: "AndroidOnlyText"; visible: !window.isSupport; textKey: "NewbieBonusAppOnly" }
        }
    }
    HeroCard {
        visible: window.panel === "result"
        width: parent.width
        height: result.height + 2 * Style.margin

        Column {
            id: result
            x: Style.margin
            y: Style.margin
            width: parent.width - 2 * Style.margin
            spacing: Style.gap
            Item {
                width: parent.width
                height: 120
                Rays { anchors.centerIn: parent; size: 150; visible: window.granted }
                Art { anchors.centerIn: parent; visible: window.granted || !share.hasPicture; name: window.granted ? "chest_open" : "friends"; size: 112 }
                RemotePicture { id: share; objectName: "RechargedImage"; anchors.fill: parent; visible: !window.granted; fillMode: Picture.Fit; plate: false; failIcon: "" }
            }
            Paragraph { objectName: "RewardTitleTip"; horizontalAlignment: Text.AlignHCenter; color: window.granted ? Skin.gold : Skin.onHero; font { pixelSize: Style.title; weight: Font.Bold } }
            Paragraph { objectName: "RewardTip"; horizontalAlignment: Text.AlignHCenter; color: Skin.onHeroMuted }
            Button { objectName: "ViewBonusBtn"; visible: window.granted; width: parent.width; kind: "gold"; textKey: "Check" }
        }
    }
    Card {
        visible: window.panel !== "none"
        width: parent.width
        height: rules.height + 2 * Style.pad
        radius: Style.radiusLarge

        Column {
            id: rules
            x: Style.pad
            y: Style.pad
            width: parent.width - 2 * Style.pad
            spacing: 10
            Label { textKey: "NewbieBonusManual"; font.weight: Font.DemiBold }
            Paragraph { objectName: "EventInstructions"; color: Skin.text }
            Repeater {
                model: window.activityTips
                Row {
                    Paragraph { width: 20; text: (index + 1) + "."; color: Skin.accent; font.weight: Font.DemiBold }
                    Paragraph { width: rules.width - 20; text: modelData }
                }
            }
            Paragraph { objectName: "FinalInterpretation" }
        }
    }
    Template { objectName: "FormTemplate"; SecurityCenterBind {} }
}
