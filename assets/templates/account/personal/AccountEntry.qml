import QtQuick
import Scene
import Ui
import ".."

// A row of the account page's list.
ButtonItem {
    id: entry
    property alias icon: icon.name
    property alias titleKey: title.textKey
    property alias value: value.text
    property alias tag: tag.text
    property alias count: count.count
    property bool dot: false
    width: parent.width
    height: 54

    Rectangle { anchors { fill: parent; leftMargin: 4; rightMargin: 4 } radius: Style.radius; color: Skin.surfaceRaised; visible: entry.pressed }
    Rectangle { x: title.x; width: parent.width - x - Style.pad; height: 1; color: Skin.line; opacity: 0.6; visible: entry.y > 0 }
    Rectangle {
        x: Style.pad
        anchors.verticalCenter: parent.verticalCenter
        width: 34
        height: 34
        radius: 11
        color: Skin.accentSoft
        Icon { id: icon; anchors.centerIn: parent; size: 20; color: Skin.accent }
    }
    FitLabel { id: title; x: 62; width: marks.x - x - Style.gap; height: parent.height; minimumPixelSize: Style.caption }
    Row {
        id: marks
        anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
        spacing: 6
        Label { id: value; anchors.verticalCenter: parent.verticalCenter; visible: text !== ""; color: Skin.textMuted; font.pixelSize: Style.caption }
        AccountTag { id: tag; anchors.verticalCenter: parent.verticalCenter }
        UnreadCount { id: count; anchors.verticalCenter: parent.verticalCenter }
        RedPoint { anchors.verticalCenter: parent.verticalCenter; visible: entry.dot; ripple: false }
        Icon { name: "chevron_right"; color: Skin.textMuted }
    }
}
