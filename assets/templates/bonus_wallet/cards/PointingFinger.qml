import QtQuick
import Scene
import Ui

// A finger that points at the item to its right, and moves towards it and back.
Item {
    id: finger
    property alias color: hand.color

    width: 42
    height: 22

    Icon {
        id: hand
        property string lookExempt: "outside"
        name: "touch_app"
        rotation: 90
        size: 22
        DotAnimation { anim: DotAnimation.UpDown; moveAmount: Qt.point(20, 0) }
    }
}
