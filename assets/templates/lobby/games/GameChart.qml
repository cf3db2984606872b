import QtQuick
import Scene
import Ui

// Games in numbered rows, in two columns where there is room.
SceneObject {
    id: chart

    // Set by the component.
    property int count: 0

    readonly property int columns: width > 480 ? 2 : 1
    readonly property int rows: Math.ceil(count / columns)
    readonly property real rowHeight: 72

    objectName: "Games"
    component: "MachineGroupUnit02"
    implicitHeight: rows * rowHeight + (count > 0 ? Style.gap : 0)

    Card { anchors.fill: parent; visible: chart.count > 0; radius: Style.radiusLarge }
    Item { objectName: "TileRoot"; y: Style.gap / 2; width: parent.width }
    Template {
        objectName: "TileTemplate"

        GameRow {
            x: Math.floor(place / Math.max(1, chart.rows)) * width
            y: place % Math.max(1, chart.rows) * chart.rowHeight
            width: chart.width / chart.columns
            height: chart.rowHeight
        }
    }
}
