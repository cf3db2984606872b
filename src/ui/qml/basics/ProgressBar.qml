import QtQuick
import Scene

// value goes from 0 to 1.
FillItem {
    id: bar
    implicitHeight: 8
    // True while something is under way: the bar then moves even if its value stands still.
    property bool moves: false

    Rectangle {
        anchors.fill: parent
        radius: height / 2
        color: Skin.surfaceRaised
    }
    Rectangle {
        height: parent.height
        width: Math.max(height, parent.width * bar.value)
        visible: bar.value > 0
        radius: height / 2
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: Skin.accentDeep }
            GradientStop { position: 1; color: Skin.accent }
        }
        Loader {
            active: bar.moves
            x: parent.radius
            width: parent.width - 2 * x
            height: parent.height
            sourceComponent: Picture { source: "qrc:/BuiltIn/stripes.png"; DriftingTexture { speedX: -1 } }
        }
    }
}
