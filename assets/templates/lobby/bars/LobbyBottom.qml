import QtQuick
import Scene
import Ui

SceneObject {
    id: bar
    component: "LobbyBottom"
    height: 62
    shield: true

    // Its colour reaches to the screen's lower edge.
    Rectangle { width: parent.width; height: 2 * bar.height; color: Skin.surface }
    Rectangle { width: parent.width; height: 1; color: Skin.line }
    Row {
        readonly property real unitWidth: Math.min(bar.width, Style.pageWidth) / (sport.visible ? 6 : 5)
        anchors.horizontalCenter: parent.horizontalCenter
        height: parent.height

        MenuUnit { menuType: 0; key: "Home"; icon: "home"; nameKey: "HomeBottomMain"; subNameKey: "HomeTop" }
        MenuUnit { id: sport; menuType: 1; key: "Sport"; icon: "sports_soccer"; nameKey: "HomeBottomSport" }
        MenuUnit { menuType: 3; key: "Activity"; icon: "redeem"; nameKey: "HomeActivity" }
        MenuUnit { menuType: 2; key: "Jackpot"; icon: "emoji_events"; nameKey: "HomeBottomJackpot" }
        MenuUnit { menuType: 5; key: "Recommend"; icon: "group_add"; nameKey: "HomeQuickBarInvite" }
        MenuUnit { menuType: 6; key: "Deposit"; icon: "account_balance_wallet"; nameKey: "HomeDeposit" }
        MenuUnit { menuType: 7; key: "VIP"; icon: "workspace_premium"; nameKey: "HomeQuickBarVIP" }
        MenuUnit { menuType: 8; key: "Bonus"; icon: "stars"; nameKey: "WebSocketVIPBonus" }
        MenuUnit { menuType: 9; key: "Login"; icon: "login"; nameKey: "HomeLogin" }
        MenuUnit { menuType: 4; key: "Account"; icon: "person"; nameKey: "HomeAccount" }
    }
}
