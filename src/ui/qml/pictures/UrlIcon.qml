import QtQuick
import Scene
import Ui

// A free-standing picture from a server, with a sprite of the skin, by its name, in its place when there is none.
SceneObject {
    id: root
    property string localSprite

    component: "UIImageUrlLoading"

    PictureSlot {
        objectName: "TargetImage"
        anchors.centerIn: parent
        width: root.width
        height: root.height
        fillMode: Picture.Fit
    }
    Spinner {
        objectName: "LoadingObject"
        anchors.centerIn: parent
        size: Math.min(24, root.width, root.height)
    }
}
