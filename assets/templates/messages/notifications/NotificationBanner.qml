import QtQuick
import Scene
import Ui

SceneObject {
    id: banner
    component: "PushNotification"
    height: 44
    visible: false

    Card { anchors.fill: parent }
    Art { x: 10; anchors.verticalCenter: parent.verticalCenter; name: "bell"; size: 28 }
    Icon { x: parent.width - 28; anchors.verticalCenter: parent.verticalCenter; name: "chevron_right"; size: 20; color: Skin.textMuted }
    ScrollerEX {
        objectName: "NotificationScroller"
        x: 44
        width: Math.round(parent.width) - x - 28
        height: parent.height
        horizontal: true
        snapping: true
        snapTweenTime: 0.3

        Template {
            objectName: "Notification"
            SceneObject {
                component: "PushNotificationUnit"
                ButtonItem { id: zone; objectName: "TriggerZone"; anchors.fill: parent }
                Label {
                    objectName: "MainText"
                    anchors { fill: parent; leftMargin: 2; rightMargin: Style.gap }
                    color: zone.pressed ? Skin.accent : Skin.text
                    wrapMode: Text.Wrap
                    maximumLineCount: 2
                    elide: Text.ElideRight
                    font.pixelSize: Style.caption
                }
            }
        }
    }
}
