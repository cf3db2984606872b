import QtQuick
import Scene
import Ui

LoginPage {
    component: "PopGuestUpGrade"
    art: "crown"
    titleKey: "PopGuestUpGradeTitle"
    subtitleKey: "PopGuestUpGradeSubtitle"
    submitKey: "PopGuestUpGradeSubmit"
    consents: SignUpConsents {}
    footer: LoginLink { objectName: "LoginButton"; questionKey: "PopRegisterHaveAccount"; textKey: "PopLoginAndRegisterTitle" }

    SignUpForm {}
}
