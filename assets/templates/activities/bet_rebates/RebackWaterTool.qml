import QtQuick
import Scene
import Ui

IconButton {
    color: Skin.onHero
    Rectangle { z: -1; anchors.fill: parent; radius: Style.radius; color: Qt.alpha(Skin.heroDeep, 0.6); border.color: Qt.alpha(Skin.onHeroMuted, 0.35) }
}
