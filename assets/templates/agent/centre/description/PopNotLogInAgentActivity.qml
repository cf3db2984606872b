import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    component: "PopNotLogInAgentActivity"
    property bool bare: false
    titleKey: "ProxyGeneralAgent"

    ScrollView {
        width: parent.width
        height: Math.min(implicitHeight, popup.bodyRoom)

        Column {
            width: popup.bodyWidth

            Item { width: parent.width; height: 160; visible: !popup.bare && !page.visible; Spinner { objectName: "LoadingRoot"; anchors.centerIn: parent } }
            WebPage {
                id: page
                width: parent.width
                implicitHeight: 160
                visible: pageState !== WebViewHost.Empty
                onPageStateChanged: if (pageState === WebViewHost.Ready) fadeIn.start()
                NumberAnimation on opacity { id: fadeIn; running: false; from: 0; to: 1; duration: 300; easing.type: Easing.OutQuint }
            }
            EmptyState { width: parent.width; visible: popup.bare; art: "friends"; textKey: "AgentSubline" }
        }
    }
}
