import QtQuick
import Scene
import Ui

SceneObject {
    component: "CommissionActivityPage"
    implicitHeight: picture.hasPicture && picture.implicitWidth > 0 ? width * picture.implicitHeight / picture.implicitWidth : width * 0.42
    visible: picture.status !== PictureSlot.Failed

    RemotePicture { id: picture; objectName: "ActivityImage"; anchors.fill: parent; radius: Style.radiusLarge }
}
