import QtQuick
import Scene
import Ui

// A category of messages, with the beginning of its latest.
SceneObject {
    id: item
    component: "NewsCenterItem"
    property alias icon: sign.name
    property int unread: 0
    height: 76

    ButtonItem {
        id: button
        objectName: "Button"
        anchors.fill: parent
        Card { anchors.fill: parent; color: button.pressed ? Skin.surfaceRaised : Skin.surface }
    }
    Rectangle {
        x: 14
        y: 14
        width: 48
        height: 48
        radius: 16
        color: Skin.accentSoft
        Icon { id: sign; anchors.centerIn: parent; size: 26; color: Skin.accent }
    }
    Label {
        objectName: "TitleText"
        x: 74
        y: content.visible ? 14 : 26
        width: time.x - x - Style.gap
        height: 24
        font { pixelSize: Style.body + 1; weight: Font.DemiBold }
    }
    Label { id: time; objectName: "TimeText"; x: parent.width - width - 14; y: 14; height: 24; color: Skin.textMuted; font.pixelSize: Style.tiny }
    Label {
        id: content
        objectName: "ContentText"
        x: 74
        y: 40
        width: badge.x - x - Style.gap
        height: 22
        visible: text !== ""
        color: Skin.textMuted
        font.pixelSize: Style.caption
    }
    UnreadCount { id: badge; objectName: "NoticeObj"; x: parent.width - width - 14; y: 42; count: item.unread > 0 ? item.unread : "" }
}
