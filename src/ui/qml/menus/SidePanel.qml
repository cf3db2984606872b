import QtQuick
import Scene
import Ui

// A panel that slides in over a darkened screen. In C++ it is a Part<UISidebar>; its owner closes it on a
// click of the part "CloseBackgroundButton".
UISidebar {
    id: sidebar
    default property alias content: page.data
    property real panelWidth: Math.min(320, width - 64)

    anchors.fill: parent
    panel: container

    ButtonItem {
        objectName: "CloseBackgroundButton"
        anchors.fill: parent
        visible: sidebar.openness > 0
        Rectangle { anchors.fill: parent; color: Skin.overlay; opacity: sidebar.openness }
    }
    SceneObject {
        id: container
        objectName: "SidebarMainContainer"
        width: sidebar.panelWidth
        shield: true

        Rectangle { anchors.fill: parent; color: Skin.background }
        Rectangle { x: sidebar.isLeft ? parent.width - 1 : 0; width: 1; height: parent.height; color: Skin.line }
        SafeArea { id: page }
    }
}
