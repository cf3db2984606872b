import QtQuick
import Scene
import Ui

Column {
    spacing: Style.gap

    PhoneField { objectName: "PhoneField"; width: parent.width }
    Label {
        objectName: "PhoneError"
        visible: false
        width: parent.width
        leftPadding: Style.gap
        textKey: "PhoneVerificationWrongNumber"
        wrapMode: Text.Wrap
        color: Skin.danger
        font.pixelSize: Style.caption
    }
    CodeField { objectName: "CodeField"; width: parent.width }
    Item { width: 1; height: 1 }
    Button { objectName: "VerifyPhoneButton"; width: parent.width; textKey: "PhoneVerificationSubmit"; interactable: false }
    Button { objectName: "RemindTextButton"; width: parent.width; kind: "quiet"; textKey: "PhoneVerificationNoCode" }
}
