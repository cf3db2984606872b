import QtQuick
import Scene
import Ui

// The card of the update's popups: a badge, a title, and a column of whatever lies in it.
SceneObject {
    id: popup
    property alias icon: badge.name
    property alias titleKey: title.textKey
    default property alias content: body.data
    readonly property alias bodyWidth: body.width

    anchors.fill: parent
    shield: true

    ButtonItem {
        objectName: "BackgroundBtn"
        anchors.fill: parent
        Rectangle { anchors.fill: parent; color: Skin.overlay }
    }
    SceneObject {
        shield: true
        anchors.centerIn: parent
        width: Math.min(popup.width - 2 * Style.margin, 420)
        height: body.y + body.height + Style.margin
        transform: Rise {}

        Card { anchors.fill: parent; radius: Style.radiusLarge }
        Rectangle {
            y: -height / 2
            width: 72
            height: width
            radius: width / 2
            anchors.horizontalCenter: parent.horizontalCenter
            color: Skin.accent
            border { width: 4; color: Skin.surface }
            Icon { id: badge; anchors.centerIn: parent; size: 34; color: Skin.onAccent }
        }
        IconButton {
            objectName: "CloseBtn"
            icon: "close"
            color: Skin.textMuted
            anchors { top: parent.top; right: parent.right; margins: 4 }
        }
        Column {
            id: body
            x: Style.margin
            y: 48
            width: parent.width - 2 * Style.margin
            spacing: Style.pad
            Label {
                id: title
                objectName: "TitleText"
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
                font.pixelSize: Style.title
                font.weight: Font.DemiBold
            }
        }
    }
}
