import QtQuick
import Scene
import Ui

// The page's outline, while its first answers are on their way.
CanvasObject {
    id: skeleton

    property real pageWidth: 0
    // Plates in a row, and their height to their width.
    property var outline: [[1, 0.4], [3, 0.62], [5, 0.85], [3, 1.33], [3, 1.33]]

    shield: true
    clip: true

    Rectangle { anchors.fill: parent; color: Skin.background }
    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 12
        spacing: Style.pad

        Repeater {
            model: skeleton.visible ? skeleton.outline : []

            Row {
                id: row

                readonly property var shape: modelData

                spacing: 10

                Repeater {
                    model: row.shape[0]

                    Rectangle {
                        width: (skeleton.pageWidth + row.spacing) / row.shape[0] - row.spacing
                        height: width * row.shape[1]
                        radius: Style.radius
                        color: Skin.surfaceRaised
                        opacity: 0.55 + 0.3 * Math.sin(2 * Math.PI * pulse.phase)
                    }
                }
            }
        }
    }
    Pulse { id: pulse; seconds: 1.2 }
}
