import QtQuick
import Scene
import Ui

ButtonItem {
    property alias art: picture.name
    property alias textKey: label.textKey
    width: parent.width
    height: 52
    opacity: pressed ? 0.6 : 1

    Art { id: picture; x: 12; anchors.verticalCenter: parent.verticalCenter; size: 32 }
    Label { id: label; x: 56; width: parent.width - x - Style.gap; height: parent.height; font.weight: Font.DemiBold }
}
