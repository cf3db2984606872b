import QtQuick
import Scene
import Ui

// The toggles by which a new member gives his consent.
Column {
    width: parent.width
    bottomPadding: 10

    LoginToggle { objectName: "RealPhoneNumberToggle"; textKey: "PopRegisterRealPhoneNumber" }
    LoginToggle { objectName: "AgreeToggle"; textName: "AgreeText" }
}
