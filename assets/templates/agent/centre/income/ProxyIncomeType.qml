import QtQuick
import Scene
import Ui
import ".."

SceneObject {
    id: card
    objectName: "IncomeType"
    component: "ProxyIncomeType"
    property bool leads: false
    property var sources: []
    property var counts: []

    implicitHeight: head.height + (rows.height > 0 ? rows.height + Style.gap + Style.pad : 0)

    Card { anchors.fill: parent; radius: Style.radiusLarge }
    HeroCard {
        id: head
        width: parent.width
        height: card.leads ? 112 : 80

        Art { id: art; x: parent.width - width - Style.pad; anchors.verticalCenter: parent.verticalCenter; name: card.leads ? "coins" : "coin"; size: card.leads ? 88 : 48 }
        Column {
            x: Style.margin
            width: art.x - x - Style.gap
            anchors.verticalCenter: parent.verticalCenter
            Label { objectName: "TypeName"; width: parent.width; color: Skin.onHeroMuted; font.pixelSize: card.leads ? Style.body : Style.caption }
            AgentAmount { objectName: "TypeAmount"; width: parent.width; color: Skin.gold; font.pixelSize: card.leads ? Style.figure : Style.display - 2 }
        }
    }
    Column {
        id: rows
        x: Style.pad
        y: head.height + Style.gap
        width: parent.width - 2 * Style.pad
        spacing: Style.gap

        Column {
            Repeater {
                model: card.sources
                Item {
                    width: rows.width
                    height: 36
                    Rectangle { width: parent.width; height: 1; visible: index > 0; color: Skin.line }
                    FitLabel { width: value.x - Style.gap; height: parent.height; textKey: modelData.key; color: Skin.textMuted; font.pixelSize: Style.body - 1 }
                    AgentAmount { id: value; x: parent.width - width; width: parent.width * 0.38; height: parent.height; text: modelData.value; horizontalAlignment: Text.AlignRight; font.pixelSize: Style.body }
                }
            }
        }
        AgentFigures { figures: card.counts }
    }
}
