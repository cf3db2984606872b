import QtQuick
import Scene
import Ui

// Stands in the corner of the list that it lies beside and leads back to its top.
SceneObject {
    property Item list: null

    component: "TOPButtonUnit"
    implicitWidth: Style.touch
    implicitHeight: Style.touch
    x: list ? list.x + list.width - width - Style.pad : 0
    y: list ? list.y + list.height - height - Style.margin : 0
    opacity: 0

    ButtonItem {
        objectName: "TOPBtn"
        anchors.fill: parent
        scale: pressed ? 0.92 : 1
        Rectangle {
            anchors.fill: parent
            radius: width / 2
            color: Skin.surfaceRaised
            border.width: 1
            border.color: Skin.accent
        }
        Icon { anchors.centerIn: parent; name: "arrow_upward"; color: Skin.accent }
    }
}
