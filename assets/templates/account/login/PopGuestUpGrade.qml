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

    SignUpForm {}
}
