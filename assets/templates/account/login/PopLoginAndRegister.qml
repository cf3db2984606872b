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

    Rectangle {
        anchors.fill: parent
        color: Skin.overlay
        NumberAnimation on opacity { from: 0; to: 1; duration: Style.smooth }
    }
    // Nobody closes or taps what he can't see yet.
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
