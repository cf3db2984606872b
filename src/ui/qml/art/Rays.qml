import QtQuick
import Scene
import Ui

// Light behind a prize.
RaysItem {
    property real size: 240
    property alias turns: pulse.visible
    width: size
    height: size
    color: Qt.alpha(Skin.gold, 0.5)
    rotation: 30 * pulse.phase
    Pulse { id: pulse; seconds: 2.5 }
}
