import QtQuick
import Scene
import Ui
import "../matches"

SceneObject {
    id: strip

    // Set by the component.
    property bool loaded: false
    property bool loading: false

    component: "LobbyRank"
    implicitHeight: panels.y + panels.height

    SectionHeading { id: heading; width: parent.width; art: "crown"; textKey: "HomeRankings" }
    TabBar { id: tabs; objectName: "RankTabs"; y: heading.height; width: parent.width; visible: strip.loaded }
    Card {
        y: tabs.y
        width: parent.width
        height: parent.height - y
        visible: !strip.loaded
        radius: Style.radiusLarge

        Spinner { anchors.centerIn: parent; visible: strip.loading }
    }
    ScrollerEX {
        id: panels
        objectName: "RankPanels"
        x: -Style.pad
        y: tabs.y + tabs.height + Style.gap
        width: parent.width + 2 * Style.pad
        height: 424
        visible: strip.loaded
        horizontal: true
        snapping: true
        snapTweenTime: 0.25

        Template { objectName: "RankUnitRecentWinner"; HonorBoard { art: "trophy"; titleKey: "HomeRankDayTitle" } }
        Template { objectName: "RankUnitWeeklyElite"; HonorBoard { art: "trophy"; titleKey: "HomeRankWeekTitle" } }
        Template { objectName: "RankUnitVIPRank"; VIPRankPanel {} }
        Template { objectName: "RankUnitMatchSchedule"; MatchSchedule {} }
    }
}
