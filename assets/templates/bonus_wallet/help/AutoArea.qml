import QtQuick
import Scene
import Ui
import "../cards"

// Shows where the wallet's automatic allocation is switched on.
HeroCard {
    objectName: "AutoArea"
    width: parent.width
    height: words.y + words.height + 56
    radius: Style.radius + 4

    Paragraph { id: words; x: 14; y: 12; width: parent.width - 2 * x; textKey: "FreezeBonusHelpAuto"; color: Skin.onHero; horizontalAlignment: Text.AlignHCenter }
    Row {
        id: action
        y: words.y + words.height + 16
        anchors.horizontalCenter: parent.horizontalCenter
        height: 22
        spacing: 6
        Icon { name: "autorenew"; size: 22; color: Skin.gold }
        Label { height: 22; textKey: "AutoAllocationButton"; color: Skin.onHero; font { pixelSize: Style.caption; weight: Font.DemiBold } }
    }
    Rectangle { anchors { fill: action; margins: -7; leftMargin: -12; rightMargin: -14 } radius: height / 2; color: "transparent"; border.color: Skin.gold }
    PointingFinger { x: action.x - 14 - width; y: action.y; color: Skin.gold }
}
