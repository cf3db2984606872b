import QtQuick
import Scene
import Ui

// An animated GIF from a server.
SceneObject {
    id: gif
    property alias radius: image.radius

    component: "GifImage"

    Picture {
        id: image
        objectName: "MainImage"
        anchors.fill: parent
    }
    Spinner {
        objectName: "LoadingEffect"
        anchors.centerIn: parent
        size: Math.min(24, gif.width, gif.height)
    }
}
