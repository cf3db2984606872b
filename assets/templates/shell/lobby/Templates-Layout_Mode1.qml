import QtQuick
import Scene
import Ui
import "../bars"

LobbyScene {
    topbar: LobbyTopbar {
        Rectangle { anchors.fill: parent; color: Skin.surface }
        Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 1; color: Skin.line }
    }
    menu: LobbyBottom {
        unit: TabUnit {}

        // The bar's colour reaches to the screen's lower edge.
        Rectangle { width: parent.width; height: 2 * parent.height; color: Skin.surface }
        Rectangle { width: parent.width; height: 1; color: Skin.line }
    }
}
