import QtQuick
import Scene
import Ui

// A small rich card in a hue of its own, so that neighbours differ: 'turn' leads round the colour circle from
// the skin's own. Deep in light skins too; on it go Skin.onHero and Skin.gold.
Rectangle {
    id: jewel
    property real turn: 0
    // Off where a text begins at its very top.
    property alias glossy: gloss.visible
    readonly property real hue: (Skin.hero.hslHue + turn) % 1
    // Yellow and green are brighter than the others at the same lightness.
    readonly property real depth: 1 - 0.35 * Math.max(0, Math.cos(2 * Math.PI * (hue - 0.25)))

    radius: Style.radius
    border.color: Qt.hsla(hue, 0.55, 0.5, 0.7)
    gradient: Gradient {
        GradientStop { position: 0; color: Qt.hsla(jewel.hue, 0.68, 0.31 * jewel.depth, 1) }
        GradientStop { position: 0.5; color: Qt.hsla(jewel.hue, 0.7, 0.23 * jewel.depth, 1) }
        GradientStop { position: 1; color: Qt.hsla(jewel.hue, 0.75, 0.13 * jewel.depth, 1) }
    }

    // The light from above.
    Rectangle {
        id: gloss
        x: 3
        y: 2
        width: parent.width - 2 * x
        height: Math.min(parent.height / 2, 30)
        radius: parent.radius - 2
        gradient: Gradient {
            GradientStop { position: 0; color: "#30ffffff" }
            GradientStop { position: 1; color: "#00ffffff" }
        }
    }
}
