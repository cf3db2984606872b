import QtQuick
import Scene

// Turns only while it can be seen.
Item {
    id: spinner
    property int size: 36
    property color color: Skin.accent
    implicitWidth: size
    implicitHeight: size

    Repeater {
        // Most spinners are never seen, and need no dots.
        model: spinner.step < 0 ? 0 : 8
        Rectangle {
            readonly property real angle: index * Math.PI / 4
            width: spinner.size / 6
            height: width
            radius: width / 2
            color: spinner.color
            opacity: 0.15 + 0.85 * ((index - spinner.step + 8) % 8) / 7
            x: spinner.width / 2 + Math.sin(angle) * spinner.size * 0.4 - width / 2
            y: spinner.height / 2 - Math.cos(angle) * spinner.size * 0.4 - height / 2
        }
    }
    property int step: -1
    Timer {
        interval: 90
        repeat: true
        triggeredOnStart: true
        running: spinner.visible
        onTriggered: spinner.step = (spinner.step + 1) % 8
    }
}
