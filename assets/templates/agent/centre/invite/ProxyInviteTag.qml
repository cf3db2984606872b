import QtQuick
import Scene
import Ui
import "../.."
import ".."
import "../rewards"

SceneObject {
    id: tab
    component: "ProxyInviteTag"
    property string phase: "loading"
    property bool pays: true
    property int chestCount: 0
    property real room: 0

    implicitHeight: phase === "ready" ? blocks.height : notice.height
    visible: false

    AgentLoadState { id: notice; phase: tab.phase; height: Math.max(implicitHeight, tab.room - 108) }
    Column {
        id: blocks
        width: parent.width
        visible: tab.phase === "ready"
        spacing: 12

        AgentBanner { objectName: "InviteBanner"; width: parent.width }
        AgentHero {
            objectName: "EstimatedTotalReward"
            visible: tab.pays
            art: "gift"
            titleKey: "ProxyEstimatedTotalReward"
            amountName: "ExpectedTotalAmount"
            AgentHeroNote { icon: "group"; label.objectName: "FriendNum" }
        }
        HeroCard {
            objectName: "RewardSettingDisabled"
            width: parent.width
            height: paused.y + paused.height + Style.margin
            visible: !tab.pays
            Art { id: shut; anchors.horizontalCenter: parent.horizontalCenter; y: Style.margin; name: "chest"; size: 128 }
            Paragraph { id: paused; x: Style.margin; y: shut.y + shut.height + 12; width: parent.width - 2 * x; horizontalAlignment: Text.AlignHCenter; textKey: "ProxyRewardSettingDisabled"; color: Skin.onHero; font { pixelSize: Style.body; weight: Font.DemiBold } }
        }
        AgentSection {
            art: "chest"
            titleKey: tab.chestCount > 0 ? "ProxyInviteChests" : "AgentValidInvitation"
            trailing: IconButton { objectName: "FriendBonusDetialBtn"; icon: "help_outline"; color: Skin.accent }

            Paragraph { objectName: "FriendBonusDetialTip" }
            Item {
                width: parent.width
                height: chests.height
                visible: tab.chestCount > 0

                Grid {
                    id: chests
                    readonly property real chestWidth: (parent.width - 3 * columnSpacing) / 4
                    columns: 4
                    columnSpacing: 14
                    rowSpacing: 10
                    Template { objectName: "ChestTemplate"; ProxyTreasureChestUnit { objectName: "ChestUnit"; width: chests.chestWidth } }
                }
                Repeater {
                    model: Math.max(0, tab.chestCount - 1)
                    Icon {
                        objectName: "ChestArrow"
                        x: (index % 4 + 1) * (chests.chestWidth + chests.columnSpacing) - chests.columnSpacing
                        y: Math.floor(index / 4) * (108 + chests.rowSpacing) + 30
                        visible: index % 4 !== 3
                        name: "chevron_right"
                        size: chests.columnSpacing
                        color: Skin.textMuted
                    }
                }
            }
        }
        AgentSection {
            objectName: "EachInviteFriendBonus"
            visible: tab.pays
            art: "star"
            titleKey: "ProxyInvitationBonus"

            Paragraph { objectName: "InviteTitle"; color: Skin.text; font { pixelSize: Style.body; weight: Font.DemiBold } }
            Column {
                id: steps
                width: parent.width
                Template { objectName: "StepTemplate"; InviteFriendBonusUnit { width: steps.width } }
            }
            Paragraph { objectName: "CombinedBonusText"; color: Skin.money; font { pixelSize: Style.body; weight: Font.Bold } }
        }
    }
}
