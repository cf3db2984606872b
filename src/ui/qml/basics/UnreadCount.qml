import QtQuick
import Scene
import Ui

// How many messages are unread; nothing without a count.
Rectangle {
    property alias count: number.text
    property alias countName: number.objectName
    visible: count !== ""
    width: visible ? Math.max(height, number.implicitWidth + 10) : 0
    height: 18
    radius: 9
    color: Skin.danger

    Label { id: number; anchors.centerIn: parent; color: Skin.onStatus; font.pixelSize: Style.tiny; font.weight: Font.Bold }
}
