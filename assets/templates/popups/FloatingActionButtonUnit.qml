import QtQuick
import Scene
import Ui

// The way to customer service from every screen.
SceneObject {
    component: "CustomerServiceButton"
    x: parent ? parent.width - width - Style.pad : 0
    y: parent ? parent.height - height - 96 : 0
    width: 52
    height: 52

    ButtonItem {
        objectName: "Button"
        anchors.fill: parent
        scale: pressed ? 0.92 : 1

        Rectangle {
            anchors.fill: parent
            radius: width / 2
            gradient: Gradient {
                GradientStop { position: 0; color: Skin.accent }
                GradientStop { position: 1; color: Skin.accentDeep }
            }
        }
        Icon { anchors.centerIn: parent; name: "headset_mic"; size: 26; color: Skin.onAccent }
    }
}
