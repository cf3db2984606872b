import QtQuick
import Scene
import Ui
import "../about"
import "../games"
import "../../messages/notifications"
import "../ranks"
import "../../vip/jackpot/pool"

// The home page as a cinema, for a site whose games are its stars, and players who look for a mood. The
// poster is its centre; all else stands on shelves below.
HomePage {
    id: home
    component: "LobbyHomeWnd_Mode2"
    outline: [[4, 0.4], [2, 1.4], [4, 1.4], [4, 1.4]]
    // Light behind the poster, as from a cinema's screen.
    backdrop: Rectangle {
        width: parent.width
        height: 620
        gradient: Gradient {
            GradientStop { position: 0; color: Skin.background }
            GradientStop { position: 0.55; color: Qt.tint(Skin.background, Qt.alpha(Skin.hero, Skin.isLight ? 0.05 : 0.45)) }
            GradientStop { position: 1; color: Skin.background }
        }
    }

    GameCategoryChips { objectName: "GameCategoryList"; width: parent.width; edge: home.edge }
    GameSearch { objectName: "LobbySearchGame"; width: parent.width }
    Item {
        objectName: "GameLists"
        width: parent.width
        height: Math.max(groups.height, between.y + between.height)

        RecommendedGames {
            id: groups
            objectName: "GameRecommendGroup"
            width: parent.width
            edge: home.edge
            foldedCount: 9
            body: GroupShelf {}
            inset: between.height + Style.gap
        }
        // The blocks that are the player's own stand right below the posters.
        Column {
            id: between
            y: groups.insetY
            width: parent.width
            spacing: Style.gap

            HomeRetry { visible: groups.failed }
            RecentGames { objectName: "GameRecentPlay"; width: parent.width; edge: home.edge }
            TrialGames { objectName: "GameTrialPlay2"; width: parent.width }
            HomeBanners {}
            NotificationBanner { objectName: "PushNotification"; width: parent.width }
            QuickBar { objectName: "LobbyQuickBar"; width: parent.width }
        }
    }
    RecentWins { objectName: "LobbyRecentWins"; width: parent.width; edge: home.edge }
    JackpotBanner { objectName: "JackpotRoot"; width: parent.width }
    LobbyRank { objectName: "LobbyRank"; width: parent.width }
    Shortcuts { objectName: "LobbyQuickBar2"; width: parent.width }
    AboutUs { objectName: "LobbyAboutUS"; width: parent.width }
}
