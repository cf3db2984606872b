import QtQuick
import Scene
import Ui

// The window of an activity; its component is an ActivityPageWnd. What lies in it stands between the title picture
// and the description, in a column that scrolls; "footer" stays at the bottom.
WindowFrame {
    id: frame
    property bool loaded: false
    property bool failed: false
    property bool hasDescription: false
    property bool showsCover: true
    default property alias blocks: own.data
    property alias footer: foot.data

    content: [
        Rectangle { width: parent.width; height: menu.height; color: Skin.surface },
        ActivityMenu { id: menu; objectName: "ActivityMenu"; width: parent.width },
        ScrollView {
            anchors { top: menu.bottom; bottom: foot.top; bottomMargin: foot.height > 0 ? Style.gap : 0 }
            width: parent.width
            visible: frame.loaded
            padding: Style.pad

            Column {
                x: (parent.width - width) / 2
                width: Math.min(parent.width, Style.pageWidth)
                spacing: Style.pad

                RemotePicture {
                    objectName: "Cover"
                    width: parent.width
                    height: hasPicture && implicitWidth > 0 ? width * implicitHeight / implicitWidth : width * 0.42
                    visible: frame.showsCover && status !== PictureSlot.Failed
                    radius: Style.radiusLarge
                }
                Column { id: own; width: parent.width; spacing: Style.pad }
                Card {
                    width: parent.width
                    height: description.height + 2 * Style.pad
                    visible: frame.hasDescription
                    Column {
                        id: description
                        x: Style.pad
                        y: Style.pad
                        width: parent.width - 2 * Style.pad
                        spacing: Style.gap
                        Label { textKey: "ActivityRulesTitle"; font.weight: Font.DemiBold }
                        Column {
                            objectName: "originTextObj"
                            width: parent.width
                            Paragraph { objectName: "DescriptionText" }
                        }
                        // A page's paragraphs bring their own margins, its headings none.
                        WebPage { x: -Style.gap; width: parent.width - 2 * x; visible: false }
                    }
                }
            }
        },
        Column {
            id: foot
            anchors { bottom: parent.bottom; bottomMargin: height > 0 ? Style.pad : 0; horizontalCenter: parent.horizontalCenter }
            width: Math.min(parent.width - 2 * Style.pad, Style.pageWidth)
            visible: frame.loaded
        },
        EmptyState {
            anchors.fill: parent
            visible: frame.failed
            art: "failed"
            textKey: "WebPageFailedTitle"
            Button { objectName: "ReloadButton"; anchors.horizontalCenter: parent.horizontalCenter; kind: "secondary"; icon: "refresh"; textKey: "ListRetry" }
        }
    ]
}
