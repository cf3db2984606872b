import QtQuick
import Scene
import Ui

// The jackpot on the home page.
SceneObject {
    id: banner
    property bool offered: false

    component: "Jackpot"
    // Not hidden, since the component looks again whenever it comes back into view.
    implicitHeight: offered ? 104 : 0

    ButtonItem {
        id: button
        objectName: "JackpotBanner"
        y: Style.gap
        width: banner.width
        height: 92
        visible: banner.offered
        scale: pressed ? 0.98 : 1
        Behavior on scale { NumberAnimation { duration: Style.quick } }

        HeroCard { anchors.fill: parent; border.color: Qt.alpha(Skin.gold, 0.6) }
        Rays { anchors.centerIn: cup; size: 90; turns: false }
        Art { id: cup; x: 12; anchors.verticalCenter: parent.verticalCenter; name: "trophy"; size: 68 }
        Column {
            x: 92
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - x - 40
            spacing: 4

            Label {
                width: parent.width
                textKey: "JackpotWndTitle"
                color: Skin.onHero
                font.pixelSize: pool.figure === "" ? Style.title : Style.body
                font.weight: Font.Bold
            }
            PrizePool {
                id: pool
                objectName: "PrizePool"
                width: parent.width
                height: figure === "" ? 0 : implicitHeight
                widestReel: 30
                centred: false
                onLanded: burst.play()
            }
        }
        Icon { anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter } name: "chevron_right"; color: Skin.onHeroMuted }
        Shine {}
        Burst { id: burst; anchors.centerIn: cup; reach: 70; playsAtOnce: false }
    }
}
