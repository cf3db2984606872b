import QtQuick
import Scene
import Ui

RemotePicture {
    id: avatar
    height: width
    radius: width / 2
    failIcon: ""

    Icon { anchors.centerIn: parent; visible: !avatar.hasPicture && !avatar.slow; name: "person"; size: avatar.width * 0.6; color: Skin.textMuted }
}
