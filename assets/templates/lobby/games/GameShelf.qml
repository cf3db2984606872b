import QtQuick
import Scene
import Ui

// Tiles side by side, as wide as they need.
SceneObject {
    id: shelf

    // Set by the component.
    property int count: 0
    property real tileWidth: 120

    readonly property real spacing: 10
    readonly property real coverHeight: Math.round(tileWidth * 4 / 3)

    objectName: "Games"
    component: "MachineGroupUnit02"
    implicitWidth: Math.max(0, count * (tileWidth + spacing) - spacing)
    implicitHeight: coverHeight + 24

    Item { objectName: "TileRoot"; anchors.fill: parent }
    Template {
        objectName: "TileTemplate"

        GameTile {
            // Set by the component.
            property int place: 0

            x: place * (shelf.tileWidth + shelf.spacing)
            width: shelf.tileWidth
        }
    }
}
