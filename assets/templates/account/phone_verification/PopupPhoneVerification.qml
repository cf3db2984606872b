import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    component: "PopupPhoneVerification"
    titleKey: "PhoneVerificationTitle"

    Column {
        width: popup.bodyWidth
        spacing: Style.pad

        Art { anchors.horizontalCenter: parent.horizontalCenter; name: "shield"; size: popup.height < 700 ? 72 : 104 }
        Label {
            width: parent.width
            textKey: "PhoneVerificationHint"
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            color: Skin.textMuted
        }
        Column {
            width: parent.width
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
    }
}
