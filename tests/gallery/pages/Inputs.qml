import QtQuick
import Scene
import Ui

WindowFrame {
    component: "InputsGallery"
    title: "Inputs"

    Column {
        x: Style.margin
        y: Style.pad
        width: parent.width - 2 * Style.margin
        spacing: 12

        TextField { width: parent.width; icon: "search"; placeholderKey: "VerificationDigitHint"; ClearButton {} }
        TextField {
            width: parent.width
            icon: "search"
            text: "A text that is much too long for its field runs under nothing"
            ClearButton {}
        }
        TextField {
            width: parent.width
            text: "1500.50"
            contentType: TextFieldItem.DecimalNumber
            leading: Label { height: parent.height; text: "₹"; color: Skin.accent; font.pixelSize: Style.heading }
            ClearButton {}
        }
        InputField { width: parent.width; titleKey: "PopLoginEmailAddress" }
        InputField { width: parent.width; titleKey: "CaptchaInputTitle"; placeholderKey: "VerificationDigitHint" }
        InputField { objectName: "Editing"; width: parent.width; titleKey: "PopLoginEmailAddress"; text: "asha@example" }
        InputField { width: parent.width; titleKey: "PopLoginEmailAddress"; text: "asha@example.com"; readOnly: true }
        PasswordField { width: parent.width; titleKey: "SecurityCenterPasswordBtn" }
        PasswordField { objectName: "Wrong"; width: parent.width; titleKey: "SecurityCenterPasswordBtn"; text: "demo" }
        RuleBubble { width: parent.width; textKey: "ResetPasswordPopContent" }
        RuleBubble { objectName: "Met"; width: parent.width; textKey: "CaptchaSendSuccess" }
    }
}
