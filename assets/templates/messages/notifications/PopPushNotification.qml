import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    component: "PopPushNotification"
    property int pageCount: 0
    titleKey: "NotificationTitle"

    Column {
        width: popup.bodyWidth
        NotificationHead { width: parent.width; visible: popup.pageCount > 0 }
        Item { width: 1; height: Style.pad }
        Pager {
            objectName: "Pages"
            width: parent.width
            height: 148
            visible: popup.pageCount > 0
            Template {
                objectName: "NotificationPage"
                SceneObject {
                    component: "NotificationPage"
                    property alias hasLink: sheet.hasLink
                    NotificationText { id: sheet; anchors.fill: parent }
                }
            }
        }
        ScrollView {
            objectName: "Points"
            x: (parent.width - width) / 2
            width: Math.min(parent.width, popup.pageCount * 44)
            height: 44
            visible: popup.pageCount > 1
            horizontal: true
            Row {
                Template {
                    objectName: "PointTemplate"
                    SceneObject {
                        id: point
                        component: "NotificationPagePoint"
                        property bool selected: false
                        width: 44
                        height: 44
                        ButtonItem { objectName: "PointButton"; anchors.fill: parent }
                        Rectangle {
                            anchors { centerIn: parent; verticalCenterOffset: 6 }
                            width: point.selected ? 26 : 10
                            height: 10
                            radius: 5
                            color: point.selected ? Skin.accent : Qt.alpha(Skin.textMuted, 0.5)
                            Behavior on width { NumberAnimation { duration: Style.smooth } }
                        }
                    }
                }
            }
        }
        EmptyState { objectName: "NotData"; width: parent.width; visible: popup.pageCount === 0; textKey: "NotificationOver" }
    }
}
