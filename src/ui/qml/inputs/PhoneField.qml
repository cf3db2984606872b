import QtQuick
import Scene
import Ui

// Code binds it as Part<PhoneCodeInputField>.
InputField {
    component: "PhoneCodeInputField"
    icon: areaCode.visible ? "" : "alternate_email"

    leading: Label {
        id: areaCode
        objectName: "AreaCodeText"
        height: parent.height
        rightPadding: Style.gap + 4
        font.pixelSize: Style.body + 1
        font.weight: Font.DemiBold

        Rectangle {
            anchors.right: parent.right
            anchors.rightMargin: 2
            anchors.verticalCenter: parent.verticalCenter
            width: 1
            height: 24
            color: Skin.line
        }
    }
}
