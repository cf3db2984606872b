import QtQuick
import Scene
import Ui

// One of the player's purses on the rich card: a tap opens it, the question mark explains it.
ButtonItem {
    id: row
    property alias art: art.name
    property alias showsArt: art.visible
    property alias title: title.text
    property alias titleKey: title.textKey
    property alias figure: figure.text
    property string helpName: ""
    property bool dot: false
    width: parent.width
    height: 44
    opacity: pressed ? 0.7 : 1

    Art { id: art; anchors.verticalCenter: parent.verticalCenter; size: 26 }
    Label {
        id: title
        x: 36
        width: Math.min(implicitWidth, figure.x - x - (help.visible ? 36 : 0))
        height: parent.height
        color: Skin.onHeroMuted
        font.pixelSize: Style.caption + 1
    }
    IconButton {
        id: help
        objectName: row.helpName
        visible: row.helpName !== ""
        x: title.x + title.width - Style.gap
        width: 44
        height: 44
        icon: "help_outline"
        size: 16
        color: Skin.onHeroMuted
    }
    Label { id: figure; anchors.right: arrow.left; height: parent.height; color: Skin.onHero; font.weight: Font.DemiBold }
    Icon { id: arrow; anchors { right: parent.right; rightMargin: -6; verticalCenter: parent.verticalCenter } name: "chevron_right"; size: 22; color: Skin.onHeroMuted }
    RedPoint { x: 19; y: 7; visible: row.dot; ripple: false }
}
