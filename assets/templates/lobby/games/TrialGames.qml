import QtQuick
import Scene
import Ui

SceneObject {
    readonly property int tileCount: 3
    property alias named: games.named

    component: "GameTrialPlay2"
    visible: false
    implicitHeight: heading.height + games.height

    SectionHeading {
        id: heading
        width: parent.width
        art: "ticket"
        textKey: "GameListTrialPlay"
        count: games.count

        SectionLink { objectName: "TrialMoreButton"; textKey: "GameListMore" }
    }
    GameGrid { id: games; y: heading.height; width: parent.width }
}
