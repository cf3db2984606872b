import QtQuick
import Scene
import Ui

// Shows the server's HTML at its own height in a scroll view, a page that failed to load, and an empty one.
WindowFrame {
    component: "WebPagesPage"
    titleKey: "DepositPageTitle"
    property bool busy: true

    ScrollView {
        anchors.fill: parent
        anchors.margins: Style.pad

        Column {
            width: parent.width
            spacing: Style.pad

            WebPage { objectName: "Rules"; width: parent.width }
            Card {
                width: parent.width
                height: 270
                WebPage { objectName: "Failed"; anchors.fill: parent }
            }
            Card {
                width: parent.width
                height: 80
                WebPage { anchors.fill: parent }
            }
        }
    }
}
