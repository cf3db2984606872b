import QtQuick
import Scene
import Ui

// The server's picture of a prize. Until it has come, the built-in art shows.
Item {
    id: icon
    property alias art: own.name
    property alias url: picture.url
    property real size: 40
    width: size
    height: size

    Art { id: own; size: icon.size; visible: !picture.hasPicture }
    PictureSlot { id: picture; anchors.fill: parent; fillMode: Picture.Fit }
}
