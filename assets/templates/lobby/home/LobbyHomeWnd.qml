import QtQuick
import Scene
import Ui
import "../about"
import "../games"
import "../../messages/notifications"
import "../ranks"
import "../../vip/jackpot/pool"

CanvasObject {
    id: home

    // Set by the component.
    property bool loading: true

    readonly property real pageWidth: Math.min(width - 2 * Style.pad, Style.pageWidth)

    component: "LobbyHomeWnd"
    anchors.fill: parent

    Rectangle {
        width: parent.width
        height: 320
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.tint(Skin.background, Qt.alpha(Skin.hero, Skin.isLight ? 0.08 : 0.3)) }
            GradientStop { position: 1; color: Skin.background }
        }
    }

    ScrollView {
        objectName: "HomeScroll"
        anchors.fill: parent

        Column {
            x: Math.round((home.width - width) / 2)
            width: home.pageWidth
            topPadding: 12
            bottomPadding: Style.margin
            spacing: 10

            Carousel {
                objectName: "Banners"
                component: "AdCarouselBanner"
                x: -Style.pad
                width: parent.width + 2 * Style.pad
                height: count > 1 ? implicitHeight - 6 : implicitHeight
                padding: Style.pad
            }
            NotificationBanner { objectName: "PushNotification"; width: parent.width }
            QuickBar { objectName: "LobbyQuickBar"; width: parent.width }
            GameCategoryBar { objectName: "GameCategoryList"; width: parent.width }
            GameSearch { objectName: "LobbySearchGame"; width: parent.width }
            Column {
                objectName: "GameLists"
                width: parent.width
                spacing: Style.gap

                RecentGames { objectName: "GameRecentPlay"; width: parent.width }
                TrialGames { objectName: "GameTrialPlay2"; width: parent.width }
                JackpotBanner { objectName: "JackpotRoot"; width: parent.width }
                RecentWins { objectName: "LobbyRecentWins"; width: parent.width }
                RecommendedGames { id: groups; objectName: "GameRecommendGroup"; width: parent.width }
                EmptyState {
                    width: parent.width
                    visible: groups.failed
                    art: "failed"
                    textKey: "ListLoadFailed"

                    Button {
                        objectName: "HomeRetryButton"
                        anchors.horizontalCenter: parent.horizontalCenter
                        kind: "secondary"
                        icon: "refresh"
                        textKey: "ListRetry"
                    }
                }
            }
            LobbyRank { objectName: "LobbyRank"; width: parent.width }
            Shortcuts { objectName: "LobbyQuickBar2"; width: parent.width }
            AboutUs { objectName: "LobbyAboutUS"; width: parent.width }
        }
    }

    HomeSkeleton {
        objectName: "HomeSkeleton"
        anchors.fill: parent
        pageWidth: home.pageWidth
        visible: home.loading
    }
}
