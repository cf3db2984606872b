import QtQuick
import Scene
import Ui
import "../about"
import "../games"
import "../../messages/notifications"
import "../ranks"
import "../../vip/jackpot/pool"

// The home page as an arcade, for a site with thousands of games and players who know theirs. The rail of
// categories is its centre, and stays at the thumb beside a wall of covers.
HomePage {
    id: home
    outline: [[1, 0.32], [3, 0.36], [4, 1.2], [4, 1.2], [4, 1.2]]

    HomeBanners { edge: home.edge; inset: 24; spacing: 10 }
    QuickBar { objectName: "LobbyQuickBar"; width: parent.width; slim: true }
    GameSearch { objectName: "LobbySearchGame"; width: parent.width }
    Item {
        id: arcade
        objectName: "GameLists"
        width: parent.width
        height: Math.max(games.height, rail.visible ? rail.height : 0)

        GameCategoryRail {
            id: rail
            objectName: "GameCategoryList"
            // The rail lies above the strips beside it, which slide under it.
            z: 1
            // The rail is no higher than the view, and stays in sight beside the games while the page
            // scrolls.
            height: Math.min(implicitHeight, home.scroll.height - 2 * Style.gap)
            y: Math.max(0, Math.min(arcade.height - height, home.scroll.offset.y + Style.gap - arcade.y))
        }
        Column {
            id: games
            x: rail.visible ? rail.width + 10 : 0
            width: parent.width - x
            spacing: Style.gap

            RecentGames { objectName: "GameRecentPlay"; width: parent.width; rightEdge: home.edge; named: false }
            TrialGames { objectName: "GameTrialPlay2"; width: parent.width; named: false }
            RecommendedGames {
                id: groups
                objectName: "GameRecommendGroup"
                width: parent.width
                foldedCount: 12
                body: GroupGrid { named: false }
            }
            HomeRetry { visible: groups.failed }
        }
    }
    NotificationBanner { objectName: "PushNotification"; width: parent.width }
    JackpotBanner { objectName: "JackpotRoot"; width: parent.width }
    LobbyRank { objectName: "LobbyRank"; width: parent.width }
    Shortcuts { objectName: "LobbyQuickBar2"; width: parent.width }
    AboutUs { objectName: "LobbyAboutUS"; width: parent.width }
}
