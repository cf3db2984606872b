import QtQuick
import Scene
import Ui

// A CountdownLabel on a plate with a clock. It turns red in the last minute and grey at the end.
CountdownLabel {
    id: tag
    color: !running ? Skin.textMuted : secondsLeft <= 60 ? Skin.danger : Skin.accent
    font.pixelSize: Style.caption
    leftPadding: 30
    rightPadding: 12
    height: 28

    Rectangle { z: -1; anchors.fill: parent; radius: height / 2; color: Qt.tint(Skin.surface, Qt.alpha(tag.color, 0.12)) }
    Icon { x: 9; anchors.verticalCenter: parent.verticalCenter; name: "schedule"; size: 16; color: tag.color }
}
