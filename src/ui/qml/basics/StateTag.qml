import QtQuick
import Scene
import Ui

Rectangle {
    property alias textKey: label.textKey
    property color ink: Skin.textMuted
    width: label.width + Style.pad
    height: 22
    radius: 11
    color: Qt.tint(Skin.surface, Qt.alpha(ink, 0.1))

    Label { id: label; anchors.centerIn: parent; color: parent.ink; font { pixelSize: Style.tiny; weight: Font.DemiBold } }
}
