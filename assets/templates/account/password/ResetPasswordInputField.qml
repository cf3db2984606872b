import QtQuick
import Scene
import Ui

SceneObject {
    component: "ResetPasswordInputField"
    property alias titleKey: field.titleKey
    width: parent.width
    // There is always room for a warning of one line, so that it moves nothing when it comes.
    height: field.height + Math.max(24, tips.height + 6)

    PasswordField { id: field; objectName: "PasswordInputField"; width: parent.width }
    Paragraph { id: tips; objectName: "TipsText"; x: 4; y: field.height + 3; width: parent.width - 8; color: Skin.danger; lineHeight: 1 }
}
