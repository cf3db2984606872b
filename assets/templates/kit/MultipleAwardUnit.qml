import QtQuick
import Scene
import Ui

// The amounts of a reward that lie in one place, such as the balance. The only place stands large in the
// middle; one of several has a plate of its own.
SceneObject {
    id: unit
    component: "MultipleAwardUnit"
    property bool only: false
    property bool frozen: false
    property bool unlocksByCoins: false
    // The single amounts, if there are several: {name, amount}.
    property var parts: []
    readonly property int align: only ? Text.AlignHCenter : Text.AlignLeft
    readonly property int inset: only ? 0 : 12
    readonly property real buttonWidth: Math.max(76, Math.min(130, check.textWidth + 24))
    // True if the button stands beside the words, which need enough room for that and no explanation below
    // them.
    readonly property bool beside: check.visible && !frozen && width - lines.x - inset - Style.gap - buttonWidth >= 140
    readonly property real side: beside ? buttonWidth + Style.gap : 0
    readonly property real below: check.visible && !beside ? check.height + Style.gap : 0

    width: parent.width
    height: details.y + details.height + below + inset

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
    }
    Button {
        id: view
        objectName: "RowViewBtn"
        x: 12
        y: check.y
        width: check.width
        height: 44
        visible: false
        kind: "secondary"
    }
    Button {
        id: check
        objectName: "RowCheckBtn"
        x: unit.width - width - unit.inset
        y: unit.beside ? lines.y + (lines.height - height) / 2 : details.y + details.height + Style.gap
        width: unit.beside ? unit.buttonWidth : view.visible ? (unit.width - 24 - Style.gap) / 2 : lines.width
        height: 44
        visible: false
        kind: view.visible ? "gold" : "secondary"
    }
    Column {
        id: details
        x: 12
        y: Math.max(lines.y + lines.height, icon.y + icon.height) + (visible ? Style.gap : 0)
        width: unit.width - 24
        height: visible ? implicitHeight : 0
        visible: unit.parts.length > 0
        spacing: 4

        Repeater {
            model: unit.parts

            Item {
                width: details.width
                height: Math.max(name.height, 22)
                HeroParagraph { id: name; width: parent.width - amount.width - Style.gap; horizontalAlignment: Text.AlignLeft; text: modelData.name }
                Label { id: amount; anchors.right: parent.right; text: modelData.amount; color: Skin.onHero; font.weight: Font.DemiBold }
            }
        }
    }
}
