import QtQuick
import Scene
import Ui

RecentGames {
    component: "GameTrialPlay"
    head.art: "ticket"
    head.textKey: "GameListTrialPlay"
    head.trailing: SectionLink { objectName: "TrialMoreButton"; textKey: "GameListMore" }
}
