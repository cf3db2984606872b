import QtQuick
import Scene
import Ui

SceneObject {
    id: unit
    component: "ProxySocialMediaBtn"
    property string name: ""
    property string icon: ""
    width: 68
    height: 72

    ButtonItem {
        objectName: "UnitBtn"
        anchors.fill: parent
        scale: pressed ? 0.94 : 1

        // Without a picture the network has its icon, else its initial.
        Rectangle {
            anchors.fill: picture
            visible: !picture.hasPicture
            radius: width / 2
            color: Skin.accentSoft
            Icon { anchors.centerIn: parent; visible: unit.icon !== ""; name: unit.icon; color: Skin.accent }
            Label { anchors.centerIn: parent; visible: unit.icon === "" && !picture.slow; text: unit.name.charAt(0); color: Skin.accent; font { pixelSize: Style.title; weight: Font.Bold } }
        }
        RemotePicture { id: picture; objectName: "Icon"; anchors.horizontalCenter: parent.horizontalCenter; width: 48; height: 48; radius: 24; plate: false; failIcon: "" }
        Label { y: 54; width: parent.width; text: unit.name; horizontalAlignment: Text.AlignHCenter; color: Skin.textMuted; font.pixelSize: Style.tiny }
    }
}
