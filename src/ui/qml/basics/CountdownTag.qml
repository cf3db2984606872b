import QtQuick
import Scene
import Ui

// A CountdownLabel on a plate with a clock. It turns red in the last minute and grey at the end.
CountdownLabel {
    id: tag
    property color sign: color
    property color plate: Qt.tint(Skin.surface, Qt.alpha(color, 0.12))
    property color rim: "transparent"

    height: 28
    leftPadding: 30
    rightPadding: 12
    color: !running ? Skin.textMuted : secondsLeft <= 60 ? Skin.danger : Skin.accent
    font.pixelSize: Style.caption

    Rectangle { z: -1; anchors.fill: parent; radius: height / 2; color: tag.plate; border.color: tag.rim }
    Icon { x: 9; anchors.verticalCenter: parent.verticalCenter; name: "schedule"; size: 16; color: tag.sign }
}
