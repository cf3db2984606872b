import QtQuick
import Scene
import Ui

CanvasObject {
    component: "TestTools"
    anchors.fill: parent
    sortingOrder: 6000

    PopupFrame {
        id: popup
        title: "Test tools"

        Column {
            spacing: Style.gap
            Button { objectName: "TestLoginBtn"; width: popup.bodyWidth; text: "Log in" }
            Button { objectName: "TestGameLinkBtn"; width: popup.bodyWidth; kind: "secondary"; text: "Ask for the game's link" }
            Button { objectName: "TestLogoutBtn"; width: popup.bodyWidth; kind: "secondary"; text: "Log out" }
            Button { objectName: "TestSaveBtn"; width: popup.bodyWidth; kind: "secondary"; text: "Remember the login" }
            Button { objectName: "TestClearBtn"; width: popup.bodyWidth; kind: "danger"; text: "Forget the login" }
        }
    }
}
