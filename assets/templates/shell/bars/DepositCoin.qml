import QtQuick
import Scene
import Ui

// The face of the deposit button. Its movements: 1 flips it, 2 lets it beat twice, 3 hops.
Rectangle {
    id: coin
    property int movement: 1
    property real phase: 0
    property bool gold: true
    readonly property real eased: (1 - Math.cos(phase * Math.PI)) / 2

    width: 38
    height: 38
    radius: 19
    scale: movement === 2 ? 1 + 0.14 * Math.abs(Math.sin(phase * 2 * Math.PI)) : 1
    // The scale is never negative: Qt's software renderer reads outside a picture that it draws mirrored and
    // very thin.
    transform: [
        Scale { origin.x: 19; xScale: coin.movement === 1 ? Math.abs(Math.cos(coin.eased * 2 * Math.PI)) : 1 },
        Translate { y: coin.movement === 3 ? -6 * Math.sin(coin.phase * Math.PI) : 0 }
    ]
    gradient: Gradient {
        GradientStop { position: 0; color: coin.gold ? Skin.gold : Skin.accent }
        GradientStop { position: 1; color: coin.gold ? Skin.goldDeep : Skin.accentDeep }
    }

    Icon { anchors.centerIn: parent; name: "add"; size: 24; color: coin.gold ? Skin.onGold : Skin.onAccent }
}
