import QtQuick
import Scene
import Ui

SceneObject {
    id: hub
    // False while a page fetches its first data.
    property bool ready: true

    component: "PopLoginAndRegister"
    anchors.fill: parent
    shield: true

    ButtonItem {
        objectName: "BackgroundButton"
        anchors.fill: parent
        Rectangle {
            anchors.fill: parent
            color: Skin.overlay
            NumberAnimation on opacity { from: 0; to: 1; duration: Style.smooth }
        }
    }
    Item {
        anchors.fill: parent
        opacity: hub.ready ? 1 : 0

        PopLogin { objectName: "PopLogin" }
        PopRegister { objectName: "PopRegister" }
        PopForgetPassword { objectName: "PopForgetPassword" }
        PopGuestUpGrade { objectName: "PopGuestUpGrade" }
        PopThirdLogin { objectName: "PopThirdLogin" }
    }
}
