import QtQuick
import Scene
import Ui

// The slider that chooses an amount. Code follows the finger and sets the handle's place.
TouchArea {
    id: slider
    property real way: 0
    property bool slides: true
    property color hue: Skin.accent
    readonly property color ink: slides ? hue : Qt.tint(Skin.surface, Qt.alpha(hue, 0.5))
    // The space between each edge and the end of the handle's way.
    property real inset: 14

    height: 44

    Rectangle { width: parent.width; height: 8; y: 18; radius: 4; color: Qt.alpha(Skin.textMuted, 0.2) }
    Rectangle { width: handle.x + slider.inset; height: 8; y: 18; radius: 4; color: slider.ink }
    Rectangle {
        id: handle
        x: (slider.width - width) * slider.way
        anchors.verticalCenter: parent.verticalCenter
        width: 2 * slider.inset
        height: width
        radius: slider.inset
        color: Skin.onHero
        border { width: 6; color: slider.ink }
    }
}
