import QtQuick
import Scene
import Ui

WindowFrame {
    component: "TermsOfUseWnd"
    LegalText { anchors.fill: parent; padding: Style.margin }
}
