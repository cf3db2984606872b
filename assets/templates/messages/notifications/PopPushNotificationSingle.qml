import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    component: "PopPushNotificationSingle"
    property bool live: false
    property alias hasLink: sheet.hasLink
    titleKey: "NotificationTitle"

    Column {
        width: popup.bodyWidth
        spacing: Style.pad
        NotificationHead { id: head; width: parent.width; visible: popup.live }
        NotificationText { id: sheet; width: parent.width; height: Math.min(implicitHeight, 600 + footHeight, popup.bodyRoom - head.height - Style.pad); visible: popup.live }
        EmptyState { objectName: "NotData"; width: parent.width; visible: !popup.live; textKey: "NotificationOver" }
    }
}
