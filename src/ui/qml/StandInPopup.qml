import QtQuick
import Scene
import Ui

PopupFrame {
    component: "StandIn"

    Icon { width: parent.width; height: 120; name: "construction"; size: 48; color: Skin.textMuted }
}
