import QtQuick
import Scene
import Ui

// A red dot that calls for attention.
SceneObject {
    component: "RedDotEffectObj"
    implicitWidth: 10
    implicitHeight: 10

    Rectangle {
        objectName: "TipRect"
        anchors.fill: parent
        radius: width / 2
        color: Qt.alpha(Skin.danger, 0.6)
    }
    Rectangle {
        objectName: "RedDot"
        anchors.fill: parent
        radius: width / 2
        color: Skin.danger
    }
}
