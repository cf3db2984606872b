import QtQuick
import Scene
import Ui

// Shows what is chosen, and opens the choice.
ButtonItem {
    id: button
    property alias text: label.text
    property alias color: label.color
    property alias icon: icon.name
    property color frameColor: Skin.line
    // Room for a picture of the template's own.
    property real inset: icon.visible ? 38 : Style.pad

    implicitHeight: Style.touch

    Card {
        anchors.fill: parent
        color: button.pressed ? Skin.surfaceRaised : Skin.surface
        border.color: button.frameColor
    }
    Icon { id: icon; x: 12; height: parent.height; visible: name !== ""; size: 18; color: Skin.accent }
    FitLabel {
        id: label
        x: button.inset
        width: parent.width - x - 30
        height: parent.height
    }
    Icon {
        x: parent.width - 28
        height: parent.height
        name: button.interactable ? "expand_more" : "lock"
        size: button.interactable ? 20 : 16
        color: Skin.textMuted
    }
}
