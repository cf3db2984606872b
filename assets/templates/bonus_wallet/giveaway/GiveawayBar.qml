import QtQuick
import Scene
import Ui

// A bar that leads to the unclaimed bonuses. It takes no room while there are none.
SceneObject {
    id: bar
    property bool due: false

    component: "GiveawayBar"
    visible: due
    height: due ? 64 : 0

    ButtonItem {
        id: button
        objectName: "GiveawayButton"
        anchors.fill: parent
        scale: pressed ? 0.98 : 1
        Behavior on scale { NumberAnimation { duration: Style.quick } }

        HeroCard { anchors.fill: parent; radius: Style.radius; border.color: Qt.alpha(Skin.gold, 0.6) }
        Art { id: picture; x: 12; anchors.verticalCenter: parent.verticalCenter; name: "chest_due"; size: 46 }
        Column {
            anchors { left: picture.right; leftMargin: 12; right: arrow.left; rightMargin: Style.gap; verticalCenter: parent.verticalCenter }
            Label { width: parent.width; textKey: "GiveawayWndTitle"; color: Skin.onHero; font.weight: Font.DemiBold }
            Label { width: parent.width; textKey: "GiveawayTotal"; color: Skin.onHeroMuted; font.pixelSize: Style.caption }
        }
        Icon { id: arrow; anchors { right: parent.right; rightMargin: 6; verticalCenter: parent.verticalCenter } name: "chevron_right"; size: 26; color: Skin.gold }
        Shine {}
    }
}
