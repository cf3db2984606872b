import QtQuick
import Scene
import Ui

// Lies in a TextField and empties it.
SceneObject {
    component: "InputFieldClearButton"
    width: button.visible ? button.width : 0
    height: parent.height

    IconButton {
        id: button
        objectName: "ClearButton"
        width: 44
        height: parent.height
        icon: "cancel"
        size: 18
        color: Skin.textMuted
    }
}
