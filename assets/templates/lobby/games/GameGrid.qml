import QtQuick
import Scene
import Ui

// Tiles in rows of three. Give it a width.
SceneObject {
    id: grid

    // Set by the component.
    property int count: 0
    // True if the first game is shown large, in the place of four.
    property bool featured: false
    property bool named: true

    readonly property real spacing: named ? 10 : Style.gap
    readonly property real nameHeight: named ? 24 : 0
    readonly property real tileWidth: Math.floor((width - 2 * spacing) / 3)
    readonly property real rowHeight: Math.round(tileWidth * 4 / 3) + nameHeight
    readonly property bool leads: featured && count > 2
    readonly property int rows: Math.ceil((count + (leads ? 3 : 0)) / 3)

    objectName: "Games"
    component: "MachineGroupUnit02"
    implicitHeight: Math.max(0, rows * (rowHeight + Style.gap) - Style.gap)

    Item { objectName: "TileRoot"; width: parent.width }
    Template {
        objectName: "TileTemplate"

        GameTile {
            id: tile

            // Set by the component: its place in the list.
            property int place: 0
            readonly property bool large: grid.leads && place === 0
            // The place in the grid. Beside the large game there is only a single column.
            readonly property int cell: !grid.leads || large ? place : place < 3 ? 3 * place - 1 : place + 3

            x: cell % 3 * (grid.tileWidth + grid.spacing)
            y: Math.floor(cell / 3) * (grid.rowHeight + Style.gap)
            width: large ? 2 * grid.tileWidth + grid.spacing : grid.tileWidth
            coverHeight: (large ? 2 * grid.rowHeight + Style.gap : grid.rowHeight) - grid.nameHeight
            named: grid.named
        }
    }
}
