import QtQuick
import Scene
import Ui

// An InputField that masks its text, with the eye that shows it.
InputField {
    icon: "lock"

    SceneObject {
        objectName: "Eye"
        component: "PasswordInputFieldButton"
        width: eye.visible ? Style.touch : 0
        height: parent.height

        IconButton {
            id: eye
            objectName: "ShowPasswordBtn"
            anchors.fill: parent
            Icon { objectName: "EyeClose"; anchors.centerIn: parent; name: "visibility_off"; size: 22; color: Skin.textMuted }
            Icon { objectName: "EyeOpen"; anchors.centerIn: parent; name: "visibility"; size: 22; color: Skin.accent }
        }
    }
}
