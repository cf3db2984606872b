import QtQuick
import Scene
import Ui

// kind: "primary" for the one thing to do, "secondary" beside it, "quiet" without a surface, "danger" for what
// can't be undone, "gold" for a claim.
ButtonItem {
    id: button
    property string kind: "primary"
    property alias text: label.text
    property alias textKey: label.textKey
    property string icon: ""

    // The width that the caption needs at its full size.
    readonly property real textWidth: label.implicitWidth
    readonly property int iconRoom: icon === "" ? 0 : 28
    // A button that can't be used loses its colour, but its caption stays readable.
    readonly property string look: interactable || busy || kind === "quiet" ? kind : "secondary"
    readonly property bool filled: look === "primary" || look === "danger" || look === "gold"
    readonly property color ink: look === "gold" ? Skin.onGold : look === "primary" ? Skin.onAccent : look === "danger" ? Skin.onStatus
                                 : look === "quiet" ? Skin.accent : Skin.text

    implicitHeight: Style.touch
    implicitWidth: textWidth + iconRoom + 2 * Style.margin
    opacity: interactable || busy ? 1 : 0.45
    scale: pressed ? 0.97 : 1
    Behavior on scale { NumberAnimation { duration: Style.quick } }

    Rectangle {
        anchors.fill: parent
        radius: Style.radius
        visible: button.look !== "quiet"
        border.width: button.filled ? 0 : 1
        border.color: Skin.line
        gradient: Gradient {
            GradientStop { position: 0; color: button.look === "gold" ? Skin.gold
                                               : button.look === "primary" ? Skin.accent
                                               : button.look === "danger" ? Skin.danger : Skin.surfaceRaised }
            GradientStop { position: 1; color: button.look === "gold" ? Skin.goldDeep
                                               : button.look === "primary" ? Skin.accentDeep
                                               : button.look === "danger" ? Qt.darker(Skin.danger, 1.08)
                                               : Skin.surfaceRaised }
        }
        Rectangle {
            anchors.fill: parent
            radius: parent.radius
            color: "black"
            opacity: button.pressed ? 0.12 : 0
        }
    }
    Row {
        anchors.centerIn: parent
        spacing: Style.gap
        visible: !button.busy
        Icon {
            visible: button.icon !== ""
            name: button.icon
            size: 20
            color: button.ink
            anchors.verticalCenter: parent.verticalCenter
        }
        FitLabel {
            id: label
            // The text gives way to the button's edge, not the button to the text.
            width: button.width < button.implicitWidth
                   ? Math.min(implicitWidth, button.width - 2 * Style.gap - button.iconRoom) : implicitWidth
            color: button.ink
            font.weight: Font.DemiBold
            font.pixelSize: Style.body
            anchors.verticalCenter: parent.verticalCenter
        }
    }
    Spinner {
        anchors.centerIn: parent
        visible: button.busy
        size: 22
        color: button.ink
    }
}
