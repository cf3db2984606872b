import QtQuick
import Scene
import Ui
import "../cards"

SceneObject {
    id: head
    property bool hasCoins: false
    property bool invites: true
    property bool offersAllocation: false
    property bool allocates: false
    readonly property real actionWidth: points.width / (1 + Number(invites) + Number(offersAllocation))

    component: "FreezeBonusTopUnit"
    implicitHeight: hero.height + 52

    HeroCard {
        id: hero
        width: parent.width
        height: actions.y + actions.height + 4

        FundUnit { id: points; objectName: "BetVolume"; x: 10; y: 10; width: parent.width - 20; art: "gem"; titleKey: "FreezeBonusBetPoints" }
        FundUnit {
            id: coins
            objectName: "RecommendCoin"
            x: 10
            y: points.y + points.height + 6
            width: points.width
            visible: head.hasCoins
            art: "coins"
            titleKey: "FreezeBonusUnlockCoins"
        }
        Row {
            id: actions
            x: 10
            y: (head.hasCoins ? coins.y + coins.height : points.y + points.height) + 4
            height: 56
            HeroAction { objectName: "InviteBtn"; width: head.actionWidth; visible: head.invites; icon: "group_add"; textKey: "FreezeBonusInviteFriends" }
            HeroAction {
                objectName: "AutoAllocationBtn"
                width: head.actionWidth
                visible: head.offersAllocation
                icon: "autorenew"
                spins: head.allocates
                textKey: "AutoAllocationButton"
            }
            HeroAction { objectName: "HistoryBtn"; width: head.actionWidth; icon: "history"; textKey: "FreezeBonusHistory" }
        }
    }
    ScrollView {
        y: hero.height + Style.gap
        width: parent.width
        height: 44
        horizontal: true
        Row {
            spacing: Style.gap
            SelectTag { objectName: "AllTag" }
            SelectTag { objectName: "FreezeTag" }
            SelectTag { objectName: "WithdrawTag" }
        }
    }
}
