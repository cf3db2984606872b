import QtQuick
import Scene
import Ui

// The fields of the form in which a player becomes a member.
Column {
    width: parent.width
    spacing: 10

    Item {
        z: 3
        width: parent.width
        height: mailPhone.visible ? mailPhone.height : phone.height
        PhoneField { id: phone; objectName: "PhoneField"; width: parent.width }
        MailPhoneField { id: mailPhone; objectName: "MailPhoneField"; width: parent.width }
        LoginRuleCard {
            objectName: "RuleBubblePhoneObj"
            RuleBubble { objectName: "RuleBubblePhone"; width: implicitWidth; wrongKey: "textMuted" }
            RuleBubble { objectName: "RuleBubblePhoneFormat"; width: implicitWidth; wrongKey: "textMuted"; textKey: "PopLoginPhoneCodeFormatError" }
        }
    }
    MailPhoneField { objectName: "CodeReceiverField"; width: parent.width; switchable: false }
    CodeField { objectName: "CodeField"; width: parent.width }
    LinkLabel { objectName: "RemindText"; x: 4; width: parent.width - 8; font.pixelSize: Style.caption; textKey: "PopRegisterRemind" }
    Item {
        z: 2
        width: parent.width
        height: password.height
        PasswordField { id: password; objectName: "PasswordField"; width: parent.width; titleKey: "PopLoginPassword" }
        LoginRuleCard {
            objectName: "RuleBubblePasswordObj"
            RuleBubble { objectName: "RuleBubblePassword"; width: implicitWidth; wrongKey: "textMuted"; textKey: "PopLoginPasswordInput" }
        }
    }
    Item {
        z: 1
        width: parent.width
        height: again.height
        PasswordField { id: again; objectName: "CheckPasswordField"; width: parent.width; titleKey: "PopForgetPasswordCheckPassword" }
        LoginRuleCard {
            objectName: "CheckRuleBubblePasswordObj"
            RuleBubble { objectName: "CheckRuleBubblePassword"; width: implicitWidth; wrongKey: "textMuted"; textKey: "PopCheckPasswordInput" }
        }
    }
}
