import QtQuick
import Scene
import Ui

// A tag with the bonus, on the corner of a tile that earns one. Hidden without a text.
Label {
    id: bubble
    property bool hot: false
    property string lookExempt: "outside"

    visible: text !== ""
    anchors { right: parent.right; rightMargin: -2 }
    y: -7
    height: 18
    leftPadding: hot ? 19 : 6
    rightPadding: 6
    color: hot ? Skin.onStatus : Skin.onGold
    font { pixelSize: Style.tiny; weight: Font.Bold }

    Rectangle { z: -1; anchors.fill: parent; radius: 9; color: bubble.hot ? Skin.danger : Skin.gold }
    Icon { visible: bubble.hot; x: 4; height: parent.height; name: "local_fire_department"; size: 13; color: bubble.color }
}
