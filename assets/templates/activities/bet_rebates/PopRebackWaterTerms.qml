import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    property bool hasTerms: false

    component: "PopRebackWaterTerms"
    titleKey: "RebackWaterWndTerms"

    ScrollView {
        width: popup.bodyWidth
        height: Math.min(implicitHeight, popup.bodyRoom)
        Column {
            width: parent.width
            Column {
                objectName: "originTextObj"
                width: parent.width
                Article { objectName: "Content"; font.pixelSize: Style.caption + 1; lineHeight: 1.25 }
            }
            WebPage { width: parent.width; visible: false }
            EmptyState { width: parent.width; visible: !popup.hasTerms }
        }
    }
}
