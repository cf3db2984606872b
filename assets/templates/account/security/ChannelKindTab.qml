import QtQuick
import Scene
import Ui

ButtonItem {
    id: tab
    property alias textKey: label.textKey
    property bool selected: false
    width: parent.width / 2
    height: parent.height
    scale: pressed ? 0.97 : 1

    FitLabel {
        id: label
        anchors { fill: parent; leftMargin: 10; rightMargin: 10 }
        horizontalAlignment: Text.AlignHCenter
        color: tab.selected ? Skin.accent : Skin.textMuted
        font { pixelSize: Style.caption + 1; weight: Font.DemiBold }
    }
}
