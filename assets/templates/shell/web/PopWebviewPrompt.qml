import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    component: "PopWebviewPrompt"
    cardWidth: Math.min(width - 2 * Style.gap, 560)

    // A page needs its width more than the card needs its margins.
    Rectangle {
        x: -Style.margin + 1
        width: popup.cardWidth - 2
        height: Math.min(popup.bodyRoom - Style.margin, 720)
        color: Skin.a01

        WebPage { anchors.fill: parent; anchors.margins: textPage ? Style.pad : 0 }
    }
}
