import QtQuick
import Scene
import Ui
import "../../kit"

PopupFrame {
    id: popup

    property bool loaded: false
    property bool failed: false
    property bool showsRewards: false
    property bool hasActivities: false
    property bool hasRewards: false
    property string rewardCount: ""

    component: "PopupEventAndRewardTips"
    titleKey: "EventAndRewardTitle"
    cardWidth: Math.min(width - 2 * Style.pad, 440)
    visible: loaded

    Column {
        x: -Style.gap
        width: popup.bodyWidth + 2 * Style.gap
        spacing: 12

        Rectangle {
            id: tabs

            width: parent.width
            height: Style.touch
            radius: Style.radius
            color: Skin.surfaceRaised

            EventAndRewardTab { objectName: "TabHeaderActivityButton"; textKey: "EventAndRewardActivityTab"; selected: !popup.showsRewards }
            EventAndRewardTab { objectName: "TabHeaderRewardButton"; x: width; textKey: "EventAndRewardRewardTab"; selected: popup.showsRewards; count: popup.rewardCount }
        }
        // As high as the taller tab, so that the tabs stay under the finger.
        Item {
            width: parent.width
            height: Math.min(popup.bodyRoom - tabs.height - 12, 560, Math.max(240, activities.height, popup.hasRewards ? rewards.height + 60 : 0))

            ScrollView {
                anchors.fill: parent
                visible: !popup.showsRewards && popup.hasActivities

                Column {
                    id: activities

                    width: parent.width
                    spacing: Style.gap

                    Template { objectName: "ActivityTemplate"; EARActivityUnit {} }
                }
            }
            ScrollView {
                id: rewardPage

                anchors { fill: parent; bottomMargin: 60 }
                visible: popup.showsRewards && popup.hasRewards

                Column {
                    id: rewards

                    width: parent.width
                    spacing: Style.gap

                    RewardHero { art: "chest_due"; due: true; captionKey: "ActivityReadyToClaim" }
                    Template { objectName: "BonusTemplate"; EventAndRewardBonusUnit {} }
                }
            }
            ClaimBar {
                anchors.bottom: parent.bottom
                visible: rewardPage.visible
                buttonName: "TabContentRewardOneClickClaimButton"
                buttonKey: "EventAndRewardOneClickClaim"
                icon: "redeem"
            }
            EmptyState {
                objectName: "NoDataRect"
                anchors.fill: parent
                visible: !popup.failed && (popup.showsRewards ? !popup.hasRewards : !popup.hasActivities)
                textKey: popup.showsRewards ? "EventAndRewardNoRewards" : "EventAndRewardNoActivities"
            }
            LoadFailure { anchors.fill: parent; visible: popup.failed }
        }
    }
}
