import QtQuick
import Scene
import Ui

// The rules of a field, which lie on its lower edge while it is edited: nothing moves under the player's finger.
Rectangle {
    default property alias rules: row.data

    x: parent.width - width - Style.gap
    y: parent.height - 10
    width: row.width + 14
    height: 22
    scale: Math.min(1, (parent.width - 2 * Style.gap) / width)
    transformOrigin: Item.Right
    visible: false
    radius: 11
    color: Skin.surfaceRaised
    border.width: 1
    border.color: Skin.line

    Row { id: row; x: 4; y: 1; spacing: 6 }
}
