import QtQuick
import Scene
import Ui

// The box of a toggle; round where only one of several can be chosen.
Rectangle {
    property bool checked: false
    property bool round: false

    width: 22
    height: 22
    radius: round ? 11 : 6
    color: checked ? Skin.accent : "transparent"
    border.width: checked ? 0 : 2
    border.color: Qt.alpha(Skin.textMuted, 0.6)

    Icon { anchors.centerIn: parent; visible: parent.checked; name: "check"; size: 16; color: Skin.onAccent }
}
