import QtQuick
import Scene
import Ui

// A tile by which a channel or an amount is chosen.
ButtonItem {
    id: tile
    property bool selected: false

    anchors.fill: parent
    scale: pressed ? 0.96 : 1
    Behavior on scale { NumberAnimation { duration: Style.quick } }

    Card {
        anchors.fill: parent
        color: tile.selected ? Skin.accentSoft : Skin.surface
        border { width: tile.selected ? 2 : 1; color: tile.selected ? Skin.accent : Skin.line }
    }
}
