import QtQuick
import Scene
import Ui

WindowFrame {
    component: "AccountInputsGallery"
    title: "Inputs of accounts"

    Column {
        x: Style.margin
        y: Style.pad
        width: parent.width - 2 * Style.margin
        spacing: 12

        PhoneField { width: parent.width }
        PhoneField { objectName: "Phone"; width: parent.width }
        MailPhoneField { width: parent.width }
        MailPhoneField { width: parent.width; isSelectMail: true }
        CodeField { width: parent.width }
        CodeField { objectName: "Ready"; width: parent.width }
        CodeField { objectName: "Counting"; width: parent.width }
        Row {
            spacing: Style.pad
            LanguageSwitch { objectName: "Two" }
            LanguageSwitch { objectName: "Many" }
        }
    }
}
