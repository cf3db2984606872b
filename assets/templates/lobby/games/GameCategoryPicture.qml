import QtQuick
import Scene
import Ui

// The picture of a game category: a built-in one, or the site's.
Item {
    id: picture

    required property GameCategoryUnit entry
    property real size: 50

    width: size
    height: size

    Art { anchors.centerIn: parent; visible: picture.entry.hasOwnIcon; name: picture.entry.art; size: picture.size * 0.92 }
    RemotePicture {
        objectName: "GameCategoryImage"
        anchors.fill: parent
        plate: false
        fillMode: Picture.Fit
        failIcon: "casino"
    }
}
