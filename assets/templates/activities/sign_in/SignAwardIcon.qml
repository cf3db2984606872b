import QtQuick
import Scene
import Ui

// The server's picture of a reward, or the built-in one. It shakes now and then while the reward waits to be
// claimed.
Item {
    id: icon
    property alias art: own.name
    property real size: 48
    property bool due: false

    width: size
    height: size

    Rays { anchors.centerIn: parent; size: icon.size * 1.7; visible: icon.due }
    Item {
        anchors.fill: parent
        rotation: 9 * Math.sin(wiggle.phase * 6 * Math.PI) * Math.sin(wiggle.phase * Math.PI)
        scale: 1 + 0.1 * Math.sin(wiggle.phase * Math.PI)
        Art { id: own; size: icon.size; visible: !picture.hasPicture }
        RemotePicture { id: picture; objectName: "AwardIcon"; anchors.fill: parent; plate: false; failIcon: ""; fillMode: Picture.Fit }
    }
    Pulse { id: wiggle; visible: icon.due; seconds: 0.8; pause: 1.6 }
}
