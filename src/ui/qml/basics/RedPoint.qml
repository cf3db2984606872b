import QtQuick
import Scene
import Ui

// The badge on a button behind which something is waiting.
SceneObject {
    id: badge
    property bool ripple: true

    component: "RedPoint"
    implicitWidth: 10
    implicitHeight: 10

    Rectangle { objectName: "Ripple"; anchors.fill: parent; visible: badge.ripple; radius: width / 2; color: Skin.danger }
    Rectangle { objectName: "RedDot"; anchors.fill: parent; radius: width / 2; color: Skin.danger }
}
