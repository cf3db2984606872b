import QtQuick
import Scene
import Ui

// A line of a summary, with a name and a value. Hidden without a value.
Item {
    id: line
    property alias title: name.text
    property alias titleKey: name.textKey
    property alias value: figure.text
    property alias color: figure.color
    property string icon: ""

    visible: value !== ""
    width: parent.width
    height: Math.max(name.height, figure.height)

    Icon { id: sign; visible: line.icon !== ""; name: line.icon; size: 16; height: line.height; color: Skin.money }
    Label {
        id: name
        x: line.icon === "" ? 0 : 24
        width: figure.x - x - Style.gap
        wrapMode: Text.Wrap
        color: Skin.textMuted
        font.pixelSize: Style.caption + 1
    }
    Label { id: figure; anchors.right: parent.right; color: Skin.money; font.weight: Font.DemiBold }
}
