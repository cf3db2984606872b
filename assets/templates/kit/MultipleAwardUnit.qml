import QtQuick
import Scene
import Ui

// One prize of the list. The only one stands large in the middle; one of several lies on a plate of its own.
SceneObject {
    id: unit
    component: "MultipleAwardUnit"
    property bool only: false
    property bool frozen: false
    property bool unlocksByCoins: false
    readonly property int align: only ? Text.AlignHCenter : Text.AlignLeft
    readonly property int inset: only ? 0 : 12
    readonly property real buttonWidth: Math.max(76, Math.min(130, check.textWidth + 24))
    // What needs no explanation has its button beside it, if that leaves the words their room.
    readonly property bool beside: check.visible && !frozen && width - lines.x - inset - Style.gap - buttonWidth >= 140
    readonly property real side: beside ? buttonWidth + Style.gap : 0

    width: parent.width
    height: Math.max(icon.y + icon.height, lines.y + lines.height) + inset

    Rectangle { anchors.fill: parent; visible: !unit.only; radius: Style.radius; color: Qt.tint(Skin.heroDeep, Qt.alpha("black", 0.15)) }
    Rays { anchors.centerIn: icon; size: 170; visible: unit.only && icon.art !== "empty" }
    RewardIcon { id: icon; objectName: "AwardIcon"; x: unit.only ? (unit.width - size) / 2 : 12; y: unit.only ? 20 : 12; size: unit.only ? 124 : 48 }
    Column {
        id: lines
        x: unit.only ? 0 : icon.x + icon.width + 12
        y: unit.only ? icon.y + icon.height + Style.gap : Math.max(12, icon.y + (icon.height - height) / 2)
        width: unit.width - x - unit.inset - unit.side
        spacing: Style.gap

        HeroParagraph {
            objectName: "AwardText"
            horizontalAlignment: unit.align
            color: Skin.onHero
            font.pixelSize: unit.only && text.length < 16 ? 36 : Style.title
            font.weight: Font.Bold
        }
        HeroParagraph { objectName: "NameText"; horizontalAlignment: unit.align }
        HeroParagraph { objectName: "ContentText"; horizontalAlignment: unit.align }
        FrozenBonusHint { objectName: "InstructionsBtn"; visible: unit.frozen; unlocksByCoins: unit.unlocksByCoins }
        Item { id: place; width: parent.width; height: check.height; visible: check.visible && !unit.beside }
        Button { objectName: "RowViewBtn"; width: parent.width; height: 44; kind: "secondary"; textKey: "Check" }
    }
    Button {
        id: check
        objectName: "RowCheckBtn"
        x: unit.beside ? unit.width - width - unit.inset : lines.x
        y: unit.beside ? (unit.height - height) / 2 : lines.y + place.y
        width: unit.beside ? unit.buttonWidth : lines.width
        height: 44
        kind: "secondary"
    }
}
