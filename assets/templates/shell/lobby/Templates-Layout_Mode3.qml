import QtQuick
import Scene
import Ui
import "../bars"

// The lobby with gold lines on its bars, and the jackpot as a medal in the middle of the menu.
LobbyScene {
    topbar: LobbyTopbar {
        purseColor: Skin.heroDeep
        purseBorder: Qt.alpha(Skin.gold, 0.7)
        purseRadius: 8
        ink: Skin.onHero
        inkMuted: Skin.onHeroMuted
        inkMoney: Skin.gold
        loginKind: "secondary"
        registerKind: "gold"

        Rectangle { anchors.fill: parent; color: Skin.hero }
        Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 2; color: Qt.alpha(Skin.gold, 0.7) }
    }
    menu: LobbyBottom {
        unit: MedalUnit {}

        Rectangle { width: parent.width; height: 2 * parent.height; color: Skin.surface }
        Rectangle { width: parent.width; height: 2; color: Qt.alpha(Skin.gold, 0.7) }
    }
}
