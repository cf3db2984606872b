import QtQuick
import Scene
import Ui

// A line on a hero card, with the button that explains it.
Rectangle {
    property alias icon: sign.name
    property alias label: label

    width: parent.width
    height: Math.max(Style.touch, label.height + Style.gap)
    radius: Style.radius
    color: Qt.darker(Skin.heroDeep, 1.3)

    Icon { id: sign; x: 12; height: parent.height; size: 20; color: Skin.gold }
    Label { id: label; x: 40; width: help.x - x; anchors.verticalCenter: parent.verticalCenter; color: Skin.onHero; wrapMode: Text.Wrap; font.pixelSize: Style.body - 1 }
    IconButton { id: help; objectName: "HelpButton"; x: parent.width - width; anchors.verticalCenter: parent.verticalCenter; icon: "help_outline"; color: Skin.onHero }
}
