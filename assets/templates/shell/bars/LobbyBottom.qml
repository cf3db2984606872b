import QtQuick
import Scene
import Ui

// The menu at the lobby's foot. A layout gives it a ground, which lies in it, and the look of its buttons.
SceneObject {
    id: bar

    // The component of a button, which must be a MenuUnit.
    property Component unit
    // How wide the chosen button is beside the others, and how far they all stay from the edges.
    property real chosenShare: 1
    property real margin: 0
    default property alias ground: ground.data

    component: "LobbyBottom"
    height: 62
    shield: true

    Item { id: ground; anchors.fill: parent }
    Row {
        readonly property int count: {
            let shown = 0
            for (let i = 0; i < children.length; ++i) shown += children[i].key && children[i].visible ? 1 : 0
            return Math.max(5, shown)
        }
        readonly property real chosenShare: bar.chosenShare
        readonly property real unitWidth: (Math.min(bar.width, Style.pageWidth) - 2 * bar.margin) / (count - 1 + chosenShare)

        anchors.horizontalCenter: parent.horizontalCenter
        height: parent.height

        Repeater {
            model: [
                { menuType: 0, key: "Home", icon: "home", nameKey: "HomeBottomMain", subNameKey: "HomeTop" },
                { menuType: 1, key: "Sport", icon: "sports_soccer", nameKey: "HomeBottomSport" },
                { menuType: 3, key: "Activity", icon: "redeem", nameKey: "HomeActivity" },
                { menuType: 2, key: "Jackpot", icon: "emoji_events", nameKey: "HomeBottomJackpot" },
                { menuType: 5, key: "Recommend", icon: "group_add", nameKey: "HomeQuickBarInvite" },
                { menuType: 6, key: "Deposit", icon: "account_balance_wallet", nameKey: "HomeDeposit" },
                { menuType: 7, key: "VIP", icon: "workspace_premium", nameKey: "HomeQuickBarVIP" },
                { menuType: 8, key: "Bonus", icon: "stars", nameKey: "WebSocketVIPBonus" },
                { menuType: 9, key: "Login", icon: "login", nameKey: "HomeLogin" },
                { menuType: 4, key: "Account", icon: "person", nameKey: "HomeAccount" }
            ]
            delegate: bar.unit
        }
    }
}
