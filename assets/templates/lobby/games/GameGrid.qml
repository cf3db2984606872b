import QtQuick
import Scene
import Ui

// Tiles in rows of three. Give it a width.
SceneObject {
    id: grid

    // Set by the component.
    property int count: 0
    readonly property real spacing: 10
    readonly property real tileWidth: Math.floor((width - 2 * spacing) / 3)
    readonly property real rowHeight: Math.round(tileWidth * 4 / 3) + 24

    objectName: "Games"
    component: "MachineGroupUnit02"
    implicitHeight: Math.max(0, Math.ceil(count / 3) * (rowHeight + Style.gap) - Style.gap)

    Grid { objectName: "TileRoot"; columns: 3; columnSpacing: grid.spacing; rowSpacing: Style.gap }
    Template { objectName: "TileTemplate"; GameTile { width: grid.tileWidth } }
}
