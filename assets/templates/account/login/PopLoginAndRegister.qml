import QtQuick
import Scene
import Ui

SceneObject {
    id: hub
    // False while the first data are fetched: until then the lobby stays in use.
    property bool ready: false

    component: "PopLoginAndRegister"
    anchors.fill: parent
    shield: ready

    Rectangle {
        anchors.fill: parent
        color: Skin.overlay
        opacity: hub.ready ? 1 : 0
        Behavior on opacity { NumberAnimation { duration: Style.smooth } }
    }
    ButtonItem { objectName: "BackgroundButton"; anchors.fill: parent; visible: hub.ready }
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
