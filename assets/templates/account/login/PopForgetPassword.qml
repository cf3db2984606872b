import QtQuick
import Scene
import Ui

LoginPage {
    component: "PopForgetPassword"
    art: "shield"
    titleKey: "PopForgetPasswordTitle"
    submitKey: "PopForgetPasswordTitle"
    highlight: Label {
        objectName: "DescriptionText"
        width: parent.width
        color: Skin.onHeroMuted
        font.pixelSize: Style.caption
        wrapMode: Text.Wrap
    }

    PhoneField { objectName: "PhoneField"; width: parent.width }
    MailPhoneField { objectName: "MailPhoneField"; width: parent.width }
    RuleBubble { objectName: "AccountRule"; width: parent.width }
    CodeField { objectName: "CodeField"; width: parent.width }
    PasswordField { objectName: "PasswordField"; width: parent.width; titleKey: "PopForgetPasswordNewPassword" }
    PasswordField { objectName: "CheckPasswordField"; width: parent.width; titleKey: "PopForgetPasswordCheckPassword" }
    Column {
        width: parent.width
        Label { x: 4; width: parent.width - 8; textKey: "PopLoginPasswordInput"; color: Skin.textMuted; font.pixelSize: Style.caption; wrapMode: Text.Wrap }
        LoginLink { objectName: "RemindBtn"; height: 44; questionKey: "PopForgetPasswordNoCode"; textKey: "PopForgetPasswordContact" }
        LoginLink { objectName: "UserEmailNoPhoneButton"; height: 44; questionKey: "PopForgetPasswordNoPhone"; textKey: "PopForgetPasswordContact" }
    }

    footer: LoginLink { objectName: "LoginButton"; questionKey: "PopForgetPasswordRemembered"; textKey: "PopLoginAndRegisterTitle" }
}
