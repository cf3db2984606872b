import QtQuick
import Scene
import Ui

ButtonItem {
    id: tile
    property alias art: picture.name
    property alias textKey: name.textKey

    width: (parent.width - Style.gap) / 2
    height: 84
    scale: pressed ? 0.97 : 1

    Card { anchors.fill: parent }
    Art { id: picture; anchors.horizontalCenter: parent.horizontalCenter; y: 8; size: 44 }
    Label {
        id: name
        x: Style.gap
        y: 54
        width: parent.width - 2 * x
        height: 22
        horizontalAlignment: Text.AlignHCenter
        font { pixelSize: Style.caption + 1; weight: Font.DemiBold }
    }
}
