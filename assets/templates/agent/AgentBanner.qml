import QtQuick
import Scene
import Ui

// An activity's picture at its own height; without one it takes no room.
RemotePicture {
    height: hasPicture && implicitWidth > 0 ? width * implicitHeight / implicitWidth : width * 0.42
    visible: status !== PictureSlot.Failed
    radius: Style.radiusLarge
}
