import QtQuick
import Scene
import Ui

SceneObject {
    id: recent

    // How far the strip reaches beyond the column at its left and right end.
    property real edge: Style.pad
    property real rightEdge: edge
    property bool named: true
    property alias head: heading
    // A part of the fourth tile shows at the edge, to tell that there are more.
    readonly property real tileWidth: Math.floor(width / 3.9)

    component: "GameRecentPlay"
    visible: false
    implicitHeight: list.y + list.height

    SectionHeading { id: heading; width: parent.width; art: "calendar"; textKey: "GameRecentPlay" }
    RecyclingList {
        id: list
        objectName: "ScrollerView"
        x: -recent.edge
        y: heading.height
        width: parent.width + recent.edge + recent.rightEdge
        height: Math.round(recent.tileWidth * 4 / 3) + (recent.named ? 24 : 0)
        horizontal: true
        horizontalPadding: recent.edge
        spacing: 10

        Template {
            objectName: "Game"

            SceneObject {
                component: "RecentGameCell"
                implicitWidth: recent.tileWidth

                GameTile { objectName: "Tile"; width: recent.tileWidth; named: recent.named }
            }
        }
    }
}
