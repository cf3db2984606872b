import QtQuick
import Scene
import Ui
import "../bars"

// The lobby with a coloured head, and a menu of keys at the foot.
LobbyScene {
    topbar: LobbyTopbar {
        ink: Skin.onHero
        inkMuted: Skin.onHeroMuted
        inkMoney: Skin.gold
        purseColor: Qt.alpha(Skin.heroDeep, 0.6)
        purseBorder: Qt.alpha(Skin.onHero, 0.25)
        purseRadius: 12
        loginKind: "secondary"
        registerKind: "gold"

        Rectangle {
            anchors.fill: parent
            gradient: Gradient {
                orientation: Gradient.Horizontal
                GradientStop { position: 0; color: Skin.hero }
                GradientStop { position: 1; color: Skin.heroDeep }
            }
        }
    }
    menu: LobbyBottom {
        unit: KeyUnit {}

        Rectangle { width: parent.width; height: 2 * parent.height; color: Skin.surface }
        Rectangle { width: parent.width; height: 1; color: Skin.line }
    }
}
