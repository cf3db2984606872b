import QtQuick
import Scene
import Ui

SceneObject {
    id: unit
    component: "ProxySocialMediaBtn"
    property string name: ""
    property alias icon: button.icon
    property alias tint: button.tint
    width: 68
    height: 76

    ShareButton {
        id: button
        objectName: "UnitBtn"
        anchors.fill: parent
        text: unit.name
        pictured: picture.hasPicture || picture.slow
        RemotePicture { id: picture; objectName: "Icon"; anchors.fill: parent; radius: 24; plate: false; failIcon: "" }
    }
}
