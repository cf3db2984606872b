import QtQuick
import Ui

PopupFrame {
    component: "NormalUsedWebview"

    WebPage { width: parent.width; height: 300 }
}
