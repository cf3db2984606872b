import QtQuick
import Scene
import Ui

// The icon of a menu button, or the player's own picture, with the red point.
Item {
    id: sign

    required property MenuUnit unit
    property int size: 24
    property color ink: unit.selected ? Skin.accent : Skin.textMuted

    width: size + 4
    height: size + 4

    Icon { anchors.centerIn: parent; visible: !avatar.hasPicture; name: sign.unit.icon; size: sign.size; color: sign.ink }
    RemotePicture { id: avatar; objectName: "IconImage"; anchors.fill: parent; anchors.margins: 1; radius: width / 2; plate: false; failIcon: "" }
    Rectangle { objectName: "ReddotObj"; x: parent.width - 5; y: -2; width: 9; height: 9; radius: 5; color: Skin.danger }
}
