import QtQuick
import Scene
import Ui

ListCell {
    id: cell
    component: "VIPGradeUnit"
    property int place: 0
    property var privileges: []
    property int ownPlace: -1
    // How many cards this one lies away from the strip's middle.
    property real offset: 0
    readonly property real away: Math.abs(offset) < 0.05 ? 0 : Math.max(-1, Math.min(1, offset))

    Card {
        id: card
        objectName: "MainRect"
        anchors.fill: parent
        radius: Style.radiusLarge
        border.color: cell.place === cell.ownPlace ? Skin.goldDeep : Skin.line
        scale: 1 - 0.2 * Math.abs(cell.away)
        // The card shrinks towards its neighbour, so that its edge stays in view.
        transformOrigin: cell.offset > 0 ? Item.Left : Item.Right
        transform: Rotation { origin { x: card.width / 2; y: card.height / 2 } axis { x: 0; y: 1; z: 0 } angle: 3 * cell.away }

        HeroCard { id: head; x: 6; y: 6; width: parent.width - 12; height: 104; radius: Style.radiusLarge - 5 }
        Rays { anchors.centerIn: medal; size: 104; turns: false }
        VIPMedal { id: medal; objectName: "Medal"; x: 18; anchors.verticalCenter: head.verticalCenter; size: 88 }
        Column {
            x: medal.x + medal.width + 12
            anchors.verticalCenter: head.verticalCenter
            width: card.width - x - Style.pad
            spacing: 3

            Label { objectName: "VIPLevelText"; width: parent.width; color: Skin.gold; font { pixelSize: Style.title + 2; weight: Font.Black } }
            Label { objectName: "VIPRangText"; width: parent.width; color: Skin.onHero; font.weight: Font.DemiBold }
            Rectangle {
                width: own.width + Style.pad
                height: 20
                radius: 10
                visible: cell.place === cell.ownPlace
                color: Skin.gold
                Label { id: own; anchors.centerIn: parent; textKey: "VIPGradeUnitOwn"; color: Skin.onGold; font { pixelSize: Style.caption - 1; weight: Font.Bold } }
            }
        }
        Column {
            x: Style.pad
            y: head.y + head.height + Style.gap
            width: parent.width - 2 * Style.pad
            Repeater { model: cell.privileges; VIPPrivilegeRow {} }
        }
        Rectangle { objectName: "FilterObj"; anchors.fill: parent; radius: parent.radius; visible: card.scale < 0.933; color: Skin.background; opacity: 0.55 * Math.abs(cell.away) }
    }
}
