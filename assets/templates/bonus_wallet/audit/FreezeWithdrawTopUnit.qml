import QtQuick
import Scene
import Ui
import "../cards"

SceneObject {
    id: head
    property bool hasCoins: false
    // Whether the player has open turnover. Without any there is nothing to lower or to filter.
    property bool owes: true
    property bool invites: true

    component: "FreezeWithdrawTopUnit"
    implicitHeight: owes ? tags.y + tags.height : hasCoins ? hero.height : 0

    HeroCard {
        id: hero
        objectName: "TopArea"
        width: parent.width
        height: head.owes ? hint.y + hint.height + (head.invites ? 6 + invite.height : 0) + 12 : coins.y + coins.height + 10
        visible: head.hasCoins

        FundUnit { id: coins; objectName: "RecommendCoin"; x: 10; y: 10; width: parent.width - 20; art: "coins"; titleKey: "FreezeBonusUnlockCoins" }
        // The hint has the same height in every language, so that the list can measure its head at once.
        Paragraph {
            id: hint
            visible: head.owes
            x: Style.pad
            y: coins.y + coins.height + 6
            width: parent.width - 2 * x
            height: 44
            textKey: "FreezeWithdrawWndSubTitle2"
            color: Skin.onHero
            lineHeight: 1
            horizontalAlignment: Text.AlignHCenter
            fontSizeMode: Text.Fit
            minimumPixelSize: Style.least
        }
        Button { id: invite; objectName: "InviteBtn"; visible: head.owes && head.invites; x: 12; y: hint.y + hint.height + 6; width: parent.width - 24; height: 44; kind: "secondary"; icon: "group_add"; textKey: "FreezeBonusInviteFriends" }
    }
    ScrollView {
        id: tags
        visible: head.owes
        y: head.hasCoins ? hero.height + Style.gap : 0
        width: parent.width
        height: 44
        horizontal: true
        Row {
            spacing: Style.gap
            SelectTag { objectName: "AllTag" }
            SelectTag { objectName: "DepositTag" }
            SelectTag { objectName: "PromotionTag" }
        }
    }
}
