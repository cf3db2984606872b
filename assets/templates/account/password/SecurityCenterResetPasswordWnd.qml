import QtQuick
import Scene
import Ui
import ".."

WindowFrame {
    id: window
    component: "SecurityCenterResetPasswordWnd"
    titleKey: "SecurityCenterResetPasswordWndTitle"

    ScrollView {
        anchors.fill: parent
        padding: Style.pad

        PageColumn {
            AccountBanner { tall: window.height >= 720; art: "shield"; headingKey: "ResetPasswordWndHeading"; hintKey: "ResetPasswordWndHint" }
            Card {
                width: parent.width
                height: form.height + 2 * Style.pad
                radius: Style.radiusLarge
                Column {
                    id: form
                    x: Style.pad
                    y: Style.pad
                    width: parent.width - 2 * Style.pad
                    ResetPasswordInputField { objectName: "OldPasswordInput"; titleKey: "ResetPasswordWndOld" }
                    ResetPasswordInputField { objectName: "NewPasswordInput"; titleKey: "ResetPasswordWndNew" }
                    ResetPasswordInputField { objectName: "ConfirmPasswordInput"; titleKey: "ResetPasswordWndRepeat" }
                    Button { objectName: "EditBtn"; width: parent.width; textKey: "SecurityCenterPasswordBtn"; interactable: false }
                }
            }
        }
    }
}
