import QtQuick
import Scene
import Ui

// A box to tick and beside it what that means, as wide as both. Code sets "checked".
ButtonItem {
    id: button
    property alias checked: mark.checked
    property alias text: label.text
    property alias textKey: label.textKey
    property alias ink: label.color
    // A longer text wraps.
    property real widest: parent ? parent.width : 0
    property real padding: Style.gap

    width: label.x + label.width + padding
    height: Math.max(Style.touch, label.height)

    CheckMark { id: mark; x: button.padding; anchors.verticalCenter: parent.verticalCenter; border.color: label.color }
    Label {
        id: label
        x: mark.x + mark.width + Style.gap
        width: Math.min(implicitWidth, button.widest - x - button.padding)
        anchors.verticalCenter: parent.verticalCenter
        wrapMode: Text.Wrap
        color: Skin.textMuted
        font.pixelSize: Style.caption
    }
}
