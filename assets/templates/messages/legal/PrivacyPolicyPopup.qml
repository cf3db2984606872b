import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    component: "PrivacyPolicyWnd"
    LegalText { width: popup.bodyWidth; height: Math.min(popup.bodyRoom, 640) }
}
