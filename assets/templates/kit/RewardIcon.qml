import QtQuick
import Scene
import Ui

SceneObject {
    id: icon
    component: "RewardIcon"
    property string art: ""
    property real size: 120
    width: size
    height: size

    Art { name: icon.art; size: icon.size; visible: !picture.hasPicture }
    RemotePicture { id: picture; objectName: "Picture"; anchors.fill: parent; plate: false; failIcon: ""; fillMode: Picture.Fit }
}
