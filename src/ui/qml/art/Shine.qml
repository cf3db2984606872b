import QtQuick
import Scene

// A gleam that crosses its parent now and then. It fades at both ends, so round corners need no mask.
Item {
    id: shine
    property alias pause: pulse.pause
    anchors.fill: parent

    Pulse { id: pulse; seconds: 0.9; pause: 3 }
    Rectangle {
        width: Math.min(shine.width / 3, 70)
        height: shine.height
        x: (shine.width - width) * pulse.phase
        visible: pulse.phase > 0
        opacity: Math.sin(pulse.phase * Math.PI)
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: "#00ffffff" }
            GradientStop { position: 0.5; color: "#55ffffff" }
            GradientStop { position: 1; color: "#00ffffff" }
        }
    }
}
