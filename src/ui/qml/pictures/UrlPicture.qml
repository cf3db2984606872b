import QtQuick
import Scene
import Ui

// A picture from a server that takes the width it is given and the height it needs.
SceneObject {
    id: root
    property alias radius: image.radius
    // The height of the placeholder, which stands there until the picture has come, and when there is none.
    property int placeholderHeight: 120

    component: "UrlImage"
    implicitHeight: image.hasPicture ? width * image.implicitHeight / image.implicitWidth : placeholderHeight

    RemotePicture {
        id: image
        objectName: "ActivityImage"
        anchors.fill: parent
        radius: Style.radius
    }
    Card {
        objectName: "NoneImageObj"
        anchors.fill: parent
        radius: image.radius
        Icon {
            anchors.centerIn: parent
            name: "image"
            size: 36
            color: Skin.textMuted
            opacity: 0.6
        }
    }
}
