import QtQuick
import Scene
import Ui

// A verification code and the button that has one sent; code binds it as Part<SmsCaptcha>.
InputField {
    component: "SmsCaptcha"
    titleKey: "CaptchaInputTitle"
    contentType: TextFieldItem.Alphanumeric
    clearable: false

    component Pill: Rectangle {
        anchors.fill: parent
        anchors.margins: 8
        anchors.rightMargin: 6
        radius: Style.radiusSmall
    }
    component Caption: FitLabel {
        anchors.fill: parent
        anchors.leftMargin: 6
        anchors.rightMargin: 6
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Style.caption
        font.weight: Font.DemiBold
    }

    ButtonItem {
        objectName: "CaptchaButton"
        width: 120
        height: parent.height
        scale: pressed ? 0.96 : 1
        Pill {
            objectName: "CaptchaButtonImage"
            Caption { objectName: "CaptchaButtonText" }
        }
    }
    ButtonItem {
        objectName: "DisableCaptchaButton"
        width: 120
        height: parent.height
        interactable: false
        Pill {
            color: Skin.surfaceRaised
            Caption { textKey: "CaptchaSend"; color: Skin.textMuted; opacity: 0.6 }
        }
    }
}
