import QtQuick
import Scene
import Ui
import "../about"
import "../games"
import "../../messages/notifications"
import "../ranks"
import "../../vip/jackpot/pool"

// The home page as a fair, for a site that has something for everybody. The offer of the day is its centre,
// and all around it others are winning.
HomePage {
    id: home
    component: "LobbyHomeWnd_Mode1"
    backdrop: Rectangle {
        width: parent.width
        height: 320
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.tint(Skin.background, Qt.alpha(Skin.hero, Skin.isLight ? 0.08 : 0.3)) }
            GradientStop { position: 1; color: Skin.background }
        }
    }

    HomeBanners {}
    NotificationBanner { objectName: "PushNotification"; width: parent.width }
    QuickBar { objectName: "LobbyQuickBar"; width: parent.width }
    GameCategoryBar { objectName: "GameCategoryList"; width: parent.width; edge: home.edge }
    GameSearch { objectName: "LobbySearchGame"; width: parent.width }
    Column {
        objectName: "GameLists"
        width: parent.width
        spacing: Style.gap

        RecentGames { objectName: "GameRecentPlay"; width: parent.width; edge: home.edge }
        TrialGames { objectName: "GameTrialPlay2"; width: parent.width }
        JackpotBanner { objectName: "JackpotRoot"; width: parent.width }
        RecentWins { objectName: "LobbyRecentWins"; width: parent.width; edge: home.edge }
        RecommendedGames { id: groups; objectName: "GameRecommendGroup"; width: parent.width; edge: home.edge }
        HomeRetry { visible: groups.failed }
    }
    LobbyRank { objectName: "LobbyRank"; width: parent.width }
    Shortcuts { objectName: "LobbyQuickBar2"; width: parent.width }
    AboutUs { objectName: "LobbyAboutUS"; width: parent.width }
}
