import QtQuick
import Scene
import Ui
import ".."

WindowFrame {
    id: window
    component: "SecurityCenterPhoneEmailWnd"
    titleKey: isPhone ? "BindPhonNumberTitle" : "BindEmailAddressTitle"
    property bool isPhone: true
    property bool verified: false
    property bool takesCode: true
    property string award: ""

    ScrollView {
        anchors.fill: parent
        padding: Style.pad

        PageColumn {
            AccountBanner {
                tall: window.height >= 720
                art: window.verified || window.award === "" ? "shield" : "gift"
                headingKey: window.verified ? "BindContactVerified" : window.isPhone ? "BindPhoneHeading" : "BindEmailHeading"
                hintKey: window.verified ? "BindContactVerifiedHint" : window.isPhone ? "BindPhoneHint" : "BindEmailHint"
            }
            Card {
                width: parent.width
                height: form.height + 2 * Style.pad
                radius: Style.radiusLarge
                Column {
                    id: form
                    x: Style.pad
                    y: Style.pad
                    width: parent.width - 2 * Style.pad
                    spacing: 12

                    Column {
                        width: parent.width
                        spacing: 4
                        PhoneField {
                            objectName: "PhoneField"
                            visible: window.isPhone
                            width: parent.width
                            readOnly: window.verified
                            clearable: !window.verified
                            Icon { visible: window.verified; width: Style.touch; height: parent.height; name: "verified"; color: Skin.success }
                        }
                        InputField {
                            objectName: "EmailField"
                            visible: !window.isPhone
                            width: parent.width
                            icon: "mail"
                            titleKey: "PopLoginEmailAddress"
                            contentType: TextFieldItem.EmailAddress
                            readOnly: window.verified
                            clearable: !window.verified
                        }
                        Paragraph { objectName: "ErrorText"; leftPadding: 4; color: Skin.danger }
                    }
                    CodeField { objectName: "CodeField"; visible: window.takesCode && !window.verified; width: parent.width; icon: "pin" }
                    Item {
                        visible: !window.verified
                        width: parent.width
                        height: submit.y + submit.height
                        Button { id: submit; objectName: "EditBtn"; y: 8; width: parent.width; height: Style.barHeight; textKey: window.isPhone ? "SecurityCenterVerifyRewardBtn" : "SecurityCenterBindBtn" }
                        AccountTag { anchors { right: parent.right; rightMargin: 12 } y: -2; text: window.award; textName: "AwardText" }
                    }
                }
            }
            Button {
                objectName: "RemindTextBtn"
                visible: !window.verified
                width: parent.width
                kind: "quiet"
                icon: "headset_mic"
                textKey: window.isPhone ? "BindPhoneNoCode" : "BindEmailAskService"
            }
        }
    }
}
