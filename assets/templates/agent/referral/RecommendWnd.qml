import QtQuick
import Scene
import Ui
import "../../kit"

ActivityFrame {
    id: window
    component: "RecommendWnd"
    hero: earned
    property string shareUrl: ""
    property var steps: []
    readonly property bool hasLink: shareUrl !== ""

    RewardHero {
        id: earned
        art: "friends"
        captionKey: "RecommendWndEarned"
        Button { objectName: "DocumentalBtn"; width: parent.width; height: 44; kind: "secondary"; icon: "receipt_long"; textKey: "PopRecommendTitle" }
    }
    TermsCard {
        icon: "link"
        titleKey: "RecommendWndYourLink"
        Rectangle {
            width: parent.width
            height: 44
            visible: window.hasLink
            radius: Style.radius
            color: Skin.surfaceRaised
            // The link is cut in its middle, because its end is the player's own code.
            Label { anchors { fill: parent; leftMargin: 12; rightMargin: 12 } text: window.shareUrl; elide: Text.ElideMiddle; font.pixelSize: Style.body - 1 }
        }
        Paragraph { visible: !window.hasLink; textKey: "RecommendWndNoLink" }
        Row {
            width: parent.width
            topPadding: 4
            ShareButton { objectName: "CopyLinkBtn"; width: parent.width / 4; interactable: window.hasLink; icon: "content_copy"; textKey: "RecommendWndCopy" }
            ShareButton { objectName: "WhatsappBtn"; width: parent.width / 4; interactable: window.hasLink; icon: "chat"; tint: Skin.success; text: "WhatsApp" }
            ShareButton { objectName: "FacebookBtn"; width: parent.width / 4; interactable: window.hasLink; icon: "group"; text: "Facebook" }
            ShareButton { objectName: "MessageBtn"; width: parent.width / 4; interactable: window.hasLink; icon: "share"; tint: Skin.warning; textKey: "RecommendWndShare" }
        }
    }
    Card {
        width: parent.width
        height: rewards.height + 2 * Style.pad
        visible: window.steps.length > 0
        Column {
            id: rewards
            x: Style.pad
            y: Style.pad
            width: parent.width - 2 * Style.pad
            spacing: Style.gap
            Label { objectName: "InvitedGetRewardTitle"; width: parent.width; bottomPadding: 4; wrapMode: Text.Wrap; font.weight: Font.DemiBold }
            Repeater {
                model: window.steps
                Rectangle {
                    width: rewards.width
                    height: Math.max(60, condition.height + 2 * Style.gap)
                    radius: Style.radius
                    color: Skin.surfaceRaised
                    Art { x: 10; anchors.verticalCenter: parent.verticalCenter; name: modelData.art; size: 40 }
                    Paragraph { id: condition; x: 60; width: reward.x - x - Style.gap; anchors.verticalCenter: parent.verticalCenter; text: modelData.title; color: Skin.text }
                    Label { id: reward; objectName: "RewardAmount"; x: parent.width - width - 12; height: parent.height; text: modelData.reward; color: Skin.money; font { pixelSize: Style.heading; weight: Font.Bold } }
                }
            }
        }
    }
    TermsCard {
        titleKey: "RecommendWndRegisteredExplainTitle"
        Paragraph { textKey: "RecommendWndRegisteredExplain" }
    }

    footer: Button {
        objectName: "RecommendBtn"
        width: parent.width
        height: 52
        interactable: window.hasLink
        icon: "group_add"
        textKey: "RecommendWndInvite"
        Shine { visible: window.hasLink }
    }
}
