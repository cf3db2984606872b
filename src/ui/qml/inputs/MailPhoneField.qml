import QtQuick
import Scene
import Ui

// Code binds it as Part<MailPhoneInputField>.
PhoneField {
    id: unit
    component: "MailPhoneInputField"
    property bool isSelectMail: false
    // Off where the screen chooses the mode.
    property bool switchable: true

    component Mode: ButtonItem {
        id: mode
        property alias textKey: label.textKey
        property alias markName: mark.objectName
        width: parent.width / 2
        height: 44
        opacity: pressed ? 0.7 : 1

        FitLabel {
            id: label
            anchors.fill: parent
            horizontalAlignment: Text.AlignHCenter
            color: mark.visible ? Skin.text : Skin.textMuted
            font.weight: Font.DemiBold
        }
        Rectangle {
            id: mark
            anchors.bottom: parent.bottom
            anchors.bottomMargin: 2
            anchors.horizontalCenter: parent.horizontalCenter
            width: 32
            height: 3
            radius: 1.5
            color: Skin.accent
        }
    }

    above: Row {
        visible: unit.switchable
        width: unit.width
        height: unit.switchable ? 44 + Style.gap : 0
        Mode { objectName: "SelectPhoneBtn"; markName: "SelectPhone"; textKey: "PopLoginPhoneCode" }
        Mode { objectName: "SelectMailBtn"; markName: "SelectMail"; textKey: "PopLoginEmailAddress" }
    }
}
