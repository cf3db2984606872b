import QtQuick
import Scene
import Ui

// The outline of the home page, which shows until its first replies have come.
CanvasObject {
    id: skeleton

    property real pageWidth: 0
    // The rows of the outline, each with its number of plates and their height as a share of their width.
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
