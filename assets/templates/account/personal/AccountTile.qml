import QtQuick
import Scene
import Ui

// A tile of the account page that leads to rewards.
ButtonItem {
    id: tile
    property alias art: art.name
    property alias titleKey: title.textKey
    property bool dot: false
    height: 88
    scale: pressed ? 0.96 : 1
    Behavior on scale { NumberAnimation { duration: Style.quick } }

    Card { anchors.fill: parent }
    Art { id: art; anchors.horizontalCenter: parent.horizontalCenter; y: Style.gap; size: 48 }
    FitLabel {
        id: title
        x: 6
        y: 58
        width: parent.width - 12
        height: 22
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Style.caption
        font.weight: Font.DemiBold
    }
    RedPoint { x: parent.width - 20; y: 10; visible: tile.dot }
}
