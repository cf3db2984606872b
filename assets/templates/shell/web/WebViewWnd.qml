import QtQuick
import Scene
import Ui

WindowFrame {
    component: "WebViewWnd"

    WebPage { anchors.fill: parent; anchors.margins: textPage ? Style.pad : 0 }
}
