import QtQuick
import Scene
import Ui

// A CountdownTag in the colours of the rich card.
CountdownTag {
    color: Skin.onHero
    sign: Skin.gold
    plate: Skin.heroDeep
    rim: Qt.alpha(Skin.gold, 0.35)
}
