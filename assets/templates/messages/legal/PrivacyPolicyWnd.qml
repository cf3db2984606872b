import QtQuick
import Scene
import Ui

WindowFrame {
    component: "PrivacyPolicyWnd"
    LegalText { anchors.fill: parent; padding: Style.margin }
}
