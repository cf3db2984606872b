import QtQuick
import Scene
import Ui

LoginPage {
    component: "PopThirdLogin"
    art: "friends"
    titleKey: "PopThirdLoginTitle"
    subtitleKey: "PopThirdLoginSubtitle"
    submitKey: "PopRegisterTitle"

    PhoneField { objectName: "AccountField"; width: parent.width }
    PasswordField { objectName: "PasswordField"; width: parent.width; titleKey: "PopLoginPassword" }
    Label { x: 4; width: parent.width - 8; textKey: "PopLoginPasswordInput"; color: Skin.textMuted; font.pixelSize: Style.caption; wrapMode: Text.Wrap }
}
