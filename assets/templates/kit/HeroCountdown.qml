import QtQuick
import Scene
import Ui

// A CountdownTag for the rich card.
CountdownLabel {
    height: 28
    leftPadding: 30
    rightPadding: 12
    color: Skin.onHero
    font.pixelSize: Style.caption

    Rectangle { z: -1; anchors.fill: parent; radius: 14; color: Skin.heroDeep; border { width: 1; color: Qt.alpha(Skin.gold, 0.35) } }
    Icon { x: 9; anchors.verticalCenter: parent.verticalCenter; name: "schedule"; size: 16; color: Skin.gold }
}
