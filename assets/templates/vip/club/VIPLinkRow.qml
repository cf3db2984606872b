import QtQuick
import Scene
import Ui

ButtonItem {
    id: row
    property alias art: art.name
    property alias textKey: title.textKey
    width: parent.width
    height: Style.barHeight
    opacity: pressed ? 0.7 : 1

    Art { id: art; x: 14; anchors.verticalCenter: parent.verticalCenter; size: 32 }
    Label { id: title; x: 58; width: arrow.x - x; height: parent.height; font.weight: Font.DemiBold }
    Icon { id: arrow; x: parent.width - width - 12; anchors.verticalCenter: parent.verticalCenter; name: "chevron_right"; color: Skin.textMuted }
}
