import QtQuick
import Scene
import Ui

// What a new member confirms.
Column {
    width: parent.width
    bottomPadding: 10

    LoginToggle { objectName: "RealPhoneNumberToggle"; textKey: "PopRegisterRealPhoneNumber" }
    LoginToggle { objectName: "AgreeToggle"; textName: "AgreeText" }
}
