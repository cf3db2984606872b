import QtQuick
import Scene
import Ui

// As narrow as in a popup on the smallest phone.
WindowFrame {
    component: "AccountInputsGallery"
    title: "Inputs of accounts"

    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: Style.pad
        width: 280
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
