import QtQuick
import Scene
import Ui
import "../about"
import "../games"
import "../../messages/notifications"
import "../ranks"
import "../../vip/jackpot/lottery"
import "../../vip/jackpot/pool"

// The home page as an arena, for a site whose draws and rankings bring players back every hour. The clock of
// the next draw is its centre, and everything below it is a chart.
HomePage {
    id: home
    component: "LobbyHomeWnd_Mode1"
    outline: [[1, 0.66], [3, 0.4], [3, 0.4], [3, 0.4], [1, 0.2], [1, 0.2], [1, 0.2]]

    DrawStage { id: draw; objectName: "DrawStage"; x: -parent.x; width: home.width }
    RecentWins { objectName: "LobbyRecentWins"; width: parent.width; edge: home.edge }
    GameCategoryBoard { objectName: "GameCategoryList"; width: parent.width }
    GameSearch { objectName: "LobbySearchGame"; width: parent.width }
    Column {
        objectName: "GameLists"
        width: parent.width
        spacing: Style.gap

        RecentGames { objectName: "GameRecentPlay"; width: parent.width; edge: home.edge }
        TrialGames { objectName: "GameTrialPlay2"; width: parent.width }
        LobbyRank { objectName: "LobbyRank"; width: parent.width }
        HomeBanners {}
        NotificationBanner { objectName: "PushNotification"; width: parent.width }
        RecommendedGames {
            id: groups
            objectName: "GameRecommendGroup"
            width: parent.width
            edge: home.edge
            // The chart has two columns where there is room.
            foldedCount: width > 480 ? 6 : 5
            body: GroupChart {}
        }
        HomeRetry { visible: groups.failed }
    }
    // The stage above leads to the jackpot, too, so the banner only shows without it.
    JackpotBanner { objectName: "JackpotRoot"; width: parent.width; visible: !draw.offered }
    QuickBar { objectName: "LobbyQuickBar"; width: parent.width }
    Shortcuts { objectName: "LobbyQuickBar2"; width: parent.width }
    AboutUs { objectName: "LobbyAboutUS"; width: parent.width }
}
