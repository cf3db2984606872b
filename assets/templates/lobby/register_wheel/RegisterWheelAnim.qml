import QtQuick
import Scene
import Ui
import "../../kit/wheel"

// A small wheel that whirls every three seconds, to invite a tap.
Item {
    id: toy
    property real size: 36
    width: size
    height: size

    Pulse { id: pulse; seconds: 1; pause: 2 }
    Art {
        objectName: "WheelRect"
        name: "wheel_disc"
        size: toy.size
        level: 8
        tint: Skin.danger
        rotation: pulse.phase > 0 ? 2180 * (1 - Math.pow(1 - pulse.phase, 3)) : 20
    }
    Art { name: "wheel_rim"; size: toy.size; tint: Skin.danger }
    Art { anchors.centerIn: parent; name: "wheel_hub"; size: toy.size / 3 }
}
