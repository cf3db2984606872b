import QtQuick
import Scene
import Ui

SceneObject {
    anchors.fill: parent

    Rectangle {
        objectName: "LoadTextureFailPlate"
        anchors.fill: parent
        color: Skin.a15
    }
    Icon {
        anchors.centerIn: parent
        name: "broken_image"
        size: Math.max(1, Math.min(36, parent.width, parent.height))
        color: Skin.textMuted
    }
}
