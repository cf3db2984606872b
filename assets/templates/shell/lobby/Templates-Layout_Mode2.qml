import QtQuick
import Scene
import Ui
import "../bars"

// The lobby with bars that keep out of the picture: the head is one with the page, and the menu floats at its
// foot.
LobbyScene {
    topbar: LobbyTopbar {
        menuLast: true
        goldCoin: false
        purseColor: Skin.surface
        purseBorder: "transparent"

        Rectangle { anchors.fill: parent; color: Skin.background }
    }
    menu: LobbyBottom {
        unit: DockUnit {}
        height: 74
        margin: 18
        chosenShare: 2.2

        Rectangle { width: parent.width; height: 2 * parent.height; color: Skin.background }
        // The page fades out above the menu.
        Rectangle {
            y: -height
            width: parent.width
            height: 28
            gradient: Gradient {
                GradientStop { position: 0; color: Qt.alpha(Skin.background, 0) }
                GradientStop { position: 1; color: Skin.background }
            }
        }
        Card {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 4
            width: Math.min(parent.width, Style.pageWidth) - 24
            height: 60
            radius: 30
            color: Skin.surfaceRaised
        }
    }
}
