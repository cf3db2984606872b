import QtQuick
import Scene
import Ui

// The round picture of a winner, or the default one.
RemotePicture {
    id: avatar
    objectName: "PlayerIconImage"
    height: width
    radius: width / 2
    failIcon: ""

    Icon { anchors.centerIn: parent; visible: !avatar.hasPicture; name: "person"; size: avatar.width * 0.75; color: Skin.textMuted }
}
