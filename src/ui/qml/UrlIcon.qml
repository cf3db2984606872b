import QtQuick
import Scene
import Ui

// A free-standing picture from a server, with a local one in its place when there is none.
SceneObject {
    id: root
    property alias localSprite: image.fallback

    component: "UIImageUrlLoading"

    PictureSlot {
        id: image
        objectName: "TargetImage"
        anchors.centerIn: parent
        width: root.width
        height: root.height
        fillMode: Picture.Fit
    }
    Spinner {
        objectName: "LoadingObject"
        anchors.centerIn: parent
        size: Math.min(32, 0.6 * Math.min(root.width, root.height))
    }
}
