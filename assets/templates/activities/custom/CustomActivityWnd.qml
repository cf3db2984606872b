import QtQuick
import Scene
import Ui
import "../../kit"

ActivityFrame {
    id: window
    // "apply", "claim", "closed" (no applications just now) or "none"
    property string offer: "none"
    property bool hasLink: false
    property bool hasHistory: false

    component: "CustomActivityWnd"
    hero: approval
    footer: Row {
        id: buttons
        objectName: "ButtonGroupObj"
        readonly property real each: window.hasLink && window.offer !== "none" ? (width - spacing) / 2 : width
        width: parent.width
        visible: window.hasLink || window.offer !== "none"
        spacing: Style.gap

        Button { objectName: "LinkBtn"; width: buttons.each; height: 52; visible: window.hasLink; kind: window.offer === "none" ? "primary" : "secondary" }
        Button {
            objectName: "ApplyBtn"
            width: buttons.each
            height: 52
            visible: window.offer === "apply" || window.offer === "closed"
            interactable: window.offer === "apply"
            icon: "edit"
            textKey: "CustomActivityApply"
        }
        Button { objectName: "ReceiveBtn"; width: buttons.each; height: 52; visible: window.offer === "claim"; kind: "gold"; textKey: "Receive"; Shine {} }
    }

    RewardHero {
        id: approval
        visible: due
        due: window.offer === "claim"
        art: "chest_due"
        figureKey: "CustomActivityPassed"
        noteKey: "CustomActivityRewardWaits"
    }
    ButtonItem {
        id: history
        objectName: "HistoryBtn"
        width: parent.width
        height: 52
        visible: window.hasHistory
        Card { anchors.fill: parent; color: history.pressed ? Skin.surfaceRaised : Skin.surface }
        Icon { x: Style.pad; height: parent.height; name: "history"; size: 20; color: Skin.accent }
        Label { x: 44; width: parent.width - 84; height: parent.height; textKey: "CustomActivityHistory"; font.weight: Font.DemiBold }
        Icon { x: parent.width - 36; height: parent.height; name: "chevron_right"; color: Skin.textMuted }
    }
}
