import QtQuick
import Scene
import Ui

// Light behind a prize, which turns for its first seconds.
RaysItem {
    property real size: 240
    property alias turns: turning.visible
    width: size
    height: size
    color: Qt.alpha(Skin.gold, 0.5)
    AutoRotate { id: turning; speed: -12; falloff: AutoRotate.Linear }
}
