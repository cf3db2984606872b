import QtQuick
import Scene
import Ui

// The server's picture of a prize, and the family's until that is there.
Item {
    id: icon
    property alias art: own.name
    property alias url: picture.url
    property real size: 40
    width: size
    height: size

    TurningArt { id: own; size: icon.size; visible: !picture.hasPicture }
    PictureSlot { id: picture; anchors.fill: parent; fillMode: Picture.Fit }
}
