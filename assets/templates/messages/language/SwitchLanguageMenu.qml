import QtQuick
import Scene
import Ui

SceneObject {
    id: menu
    component: "SwitchLanguageMenu"
    // The wanted place of the menu's top left or top right corner. The menu itself always stays on the
    // screen.
    property point corner
    property bool rightCorner: false
    anchors.fill: parent
    shield: true

    ButtonItem {
        objectName: "BackgroundButton"
        anchors.fill: parent
        Rectangle { anchors.fill: parent; color: Skin.overlay; NumberAnimation on opacity { from: 0; to: 0.6; duration: Style.smooth } }
    }
    SafeArea { id: safe }
    Card {
        objectName: "LanguagePanel"
        x: Math.max(Style.gap, Math.min(menu.corner.x - (menu.rightCorner ? width : 0), menu.width - width - Style.gap))
        y: Math.max(safe.y, Math.min(menu.corner.y, safe.y + safe.height - height - Style.gap))
        width: 220
        height: entries.height + 12
        transformOrigin: menu.rightCorner ? Item.TopRight : Item.TopLeft
        NumberAnimation on scale { from: 0.9; to: 1; duration: Style.smooth; easing.type: Easing.OutCubic }

        Column {
            id: entries
            x: 6
            y: 6
            width: parent.width - 12
            Template { objectName: "LanguageUnitTemplate"; LanguageEntry {} }
        }
    }
}
