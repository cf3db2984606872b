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
            Button { objectName: "TestPlayGameBtn"; width: popup.bodyWidth; kind: "secondary"; text: "Open the game alone" }
            SceneObject {
                component: "testGoogleLogin"
                width: popup.bodyWidth
                implicitHeight: signIn.height

                Row {
                    spacing: Style.gap
                    Button { id: signIn; objectName: "TestSignInBtn"; width: (popup.bodyWidth - Style.gap) / 2; kind: "secondary"; text: "Google in" }
                    Button { objectName: "TestSignOutBtn"; width: signIn.width; kind: "secondary"; text: "Google out" }
                }
            }
            SceneObject {
                readonly property int clickSwitchCount: 1
                component: "SwitchSkinBtn"
                width: popup.bodyWidth
                implicitHeight: nextSkin.height

                Button { id: nextSkin; objectName: "MainBtn"; width: parent.width; kind: "secondary"; text: "Next skin" }
            }
            Button { objectName: "TestLogoutBtn"; width: popup.bodyWidth; kind: "secondary"; text: "Log out" }
            Button { objectName: "TestSaveBtn"; width: popup.bodyWidth; kind: "secondary"; text: "Remember the login" }
            Button { objectName: "TestClearBtn"; width: popup.bodyWidth; kind: "danger"; text: "Forget the login" }
        }
    }
}
