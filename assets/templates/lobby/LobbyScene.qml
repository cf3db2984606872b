import QtQuick
import Scene
import Ui
import "bars"

// What the scenes of all layouts share. Windows without a parent become its children, above everything here.
SceneObject {
    component: "LobbyScene"
    anchors.fill: parent

    Rectangle {
        anchors.fill: parent
        color: Skin.background
    }
    SafeArea { id: safe }
    Item {
        objectName: "LobbyContent"
        y: topbar.y + topbar.height
        width: parent.width
        height: full.height - y
        clip: true
    }
    // Out of the way of a page that reaches to the top.
    LobbyTopbar { id: topbar; y: safe.y; width: parent.width; visible: full.visibleChildren.length === 0 }
    Item {
        id: full
        objectName: "LobbyContentFull"
        width: parent.width
        height: menu.visible ? menu.y : parent.height
        clip: true
    }
    LobbyBottom { id: menu; y: safe.y + safe.height - height; width: parent.width }
    // Above the home page and below every window.
    Item {
        objectName: "LobbyFloatingRect"
        anchors.fill: parent
        z: 199
    }
    // Empty until the side menu is first opened.
    SceneObject { component: "SidebarController"; anchors.fill: parent; z: 300 }
}
