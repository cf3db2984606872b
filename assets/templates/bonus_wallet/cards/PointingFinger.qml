import QtQuick
import Scene
import Ui

// Stands left of what it points at, and moves towards it and back.
Item {
    id: finger
    property alias color: hand.color

    width: 42
    height: 22

    Pulse { id: sway; seconds: 2 }
    Icon {
        id: hand
        property string lookExempt: "outside"
        x: 20 * (1 - Math.abs(2 * sway.phase - 1))
        name: "touch_app"
        rotation: 90
        size: 22
    }
}
