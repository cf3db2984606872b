import QtQuick
import Scene
import Ui

// The lobby's scene as all layouts share it; each gives it the look of its bars. Windows without a parent
// become its children, above everything here.
SceneObject {
    id: scene

    property Component topbar
    property Component menu

    component: "LobbyScene"
    anchors.fill: parent

    Rectangle {
        anchors.fill: parent
        color: Skin.background
    }
    SafeArea { id: safe }
    Item {
        objectName: "LobbyContent"
        y: head.y + head.height
        width: parent.width
        height: full.height - y
        clip: true
    }
    // The top bar is hidden while a page reaches to the top of the screen.
    Loader { id: head; y: safe.y; width: parent.width; visible: full.visibleChildren.length === 0; sourceComponent: scene.topbar }
    Item {
        id: full
        objectName: "LobbyContentFull"
        width: parent.width
        height: foot.item && !foot.item.visible ? parent.height : foot.y  // qmllint disable
        clip: true
    }
    Loader { id: foot; y: safe.y + safe.height - height; width: parent.width; sourceComponent: scene.menu }
    // The layer of the floating buttons, above the home page and below every window.
    Item {
        objectName: "LobbyFloatingRect"
        anchors.fill: parent
        z: 199
    }
    // Empty until the side menu is first opened.
    SceneObject { component: "SidebarController"; anchors.fill: parent; z: 300 }
}
