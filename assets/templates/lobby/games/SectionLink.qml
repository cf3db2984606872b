import QtQuick
import Scene
import Ui

// A link at the end of a SectionHeading that leads to more of the section.
ButtonItem {
    property alias text: label.text
    property alias textKey: label.textKey

    width: Math.max(Style.touch, label.width + 20)
    height: 44
    opacity: pressed ? 0.6 : 1

    Label {
        id: label
        anchors.right: arrow.left
        width: Math.min(implicitWidth, 130)
        height: parent.height
        color: Skin.accent
        font.pixelSize: Style.caption
        font.weight: Font.DemiBold
    }
    Icon { id: arrow; x: parent.width - 16; height: parent.height; name: "chevron_right"; size: 20; color: Skin.accent }
}
