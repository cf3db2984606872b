import QtQuick
import Scene
import Ui

// The picture of a floating button, which wiggles now and then.
SceneObject {
    property alias name: art.name
    property alias pause: pulse.pause
    anchors.fill: parent

    Pulse { id: pulse; seconds: 0.7; pause: 4 }
    Art {
        id: art
        anchors.centerIn: parent
        size: parent.width + 4
        rotation: 9 * Math.sin(pulse.phase * Math.PI) * Math.sin(pulse.phase * 6 * Math.PI)
        scale: 1 + 0.08 * Math.sin(pulse.phase * Math.PI)
    }
}
