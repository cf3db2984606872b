import QtQuick
import Scene
import Ui

// The rich card at the head of a screen. On it go Skin.onHero, Skin.onHeroMuted and Skin.gold.
Rectangle {
    radius: Style.radiusLarge
    border.width: 1
    border.color: Qt.alpha(Skin.gold, 0.25)
    gradient: Gradient {
        GradientStop { position: 0; color: Skin.hero }
        GradientStop { position: 1; color: Skin.heroDeep }
    }
}
