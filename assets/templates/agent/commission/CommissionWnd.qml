import QtQuick
import Scene
import Ui
import ".."
import "../../kit"

WindowFrame {
    id: window
    component: "CommissionWnd"
    // The value of a CommissionTagType.
    property int selectType: 0

    ScrollView {
        anchors.fill: parent
        verticalPadding: 12

        Column {
            id: blocks
            x: (parent.width - width) / 2
            width: Math.min(parent.width - 2 * Style.pad, Style.pageWidth)
            spacing: 12

            HeroCard {
                objectName: "TitleImage"
                width: parent.width
                height: headline.height
                AgentHeadline { id: headline }
            }
            TabBar { objectName: "CommissionTags"; width: parent.width }
            Card {
                width: parent.width
                height: 100
                visible: window.selectType === 1

                Row {
                    anchors.centerIn: parent
                    Repeater {
                        model: [["Facebook", "group", Skin.secondary], ["Telegram", "send", Skin.accent], ["Whatsapp", "chat", Skin.success], ["Instagram", "photo_camera", Skin.danger]]
                        SocialButton { objectName: "Share" + name; component: "CommissionSocialMediaBtn"; width: (blocks.width - Style.pad) / 4; name: modelData[0]; icon: modelData[1]; tint: modelData[2] }
                    }
                }
            }
            CommissionInviteFriendPage { objectName: "InviteFriendPage"; width: parent.width; visible: window.selectType === 1 }
            CommissionTeamPage { objectName: "TeamPage"; width: parent.width; visible: window.selectType === 2 }
            EmptyState { width: parent.width; visible: window.selectType === 2; art: "search"; textKey: "CommissionTeamElsewhere" }
            CommissionBonusPage { objectName: "BonusPage"; width: parent.width; visible: window.selectType === 3 }
        }
    }
}
