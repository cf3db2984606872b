import QtQuick
import Scene
import Ui

SceneObject {
    id: recent

    // A fourth tile looks in at the edge.
    readonly property real tileWidth: Math.floor(width / 3.9)

    component: "GameRecentPlay"
    visible: false
    implicitHeight: list.y + list.height

    SectionHeading { id: heading; width: parent.width; art: "calendar"; textKey: "GameRecentPlay" }
    RecyclingList {
        id: list
        objectName: "ScrollerView"
        x: -Style.pad
        y: heading.height
        width: parent.width + 2 * Style.pad
        height: Math.round(recent.tileWidth * 4 / 3) + 24
        horizontal: true
        horizontalPadding: Style.pad
        spacing: 10

        Template {
            objectName: "Game"

            SceneObject {
                component: "RecentGameCell"
                implicitWidth: recent.tileWidth

                GameTile { objectName: "Tile"; width: recent.tileWidth }
            }
        }
    }
}
