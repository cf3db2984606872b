import QtQuick
import Scene

// What the scenes of all layouts share. Windows without a parent become its children, above both areas.
SceneObject {
    component: "LobbyScene"
    anchors.fill: parent

    Rectangle {
        anchors.fill: parent
        color: Skin.background
    }
    Item {
        objectName: "LobbyContent"
        anchors.fill: parent
    }
    Item {
        objectName: "LobbyContentFull"
        anchors.fill: parent
    }
    // Above the home page and below every window.
    Item {
        objectName: "LobbyFloatingRect"
        anchors.fill: parent
        z: 199
    }
}
