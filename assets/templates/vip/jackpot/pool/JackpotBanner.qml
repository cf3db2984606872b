import QtQuick
import Scene
import Ui

// The banner on the home page that leads to the jackpot.
SceneObject {
    id: banner
    property bool offered: false

    component: "Jackpot"
    // Without an offer the height is 0, but the item stays visible: the component looks for a new offer
    // whenever it comes back into view.
    implicitHeight: offered ? 132 : 0

    ButtonItem {
        id: button
        objectName: "JackpotBanner"
        y: Style.gap
        width: banner.width
        height: 120
        visible: banner.offered
        scale: pressed ? 0.98 : 1
        Behavior on scale { NumberAnimation { duration: Style.quick } }

        HeroCard { anchors.fill: parent; border { width: 2; color: Qt.alpha(Skin.gold, 0.7) } }
        Item {
            anchors { fill: parent; margins: 2 }
            clip: true
            Rays { anchors.horizontalCenter: parent.horizontalCenter; y: 70 - size / 2; size: 300; turns: false; opacity: 0.45 }
        }
        Repeater {
            model: [-1, 1]

            Item {
                x: button.width / 2
                transform: Scale { xScale: modelData }

                Art { x: button.width / 2 - width - 6; y: 0; name: "coins"; size: 44 }
                Art { x: button.width / 2 - 74; y: 8; name: "coin"; size: 18; rotation: 18 }
            }
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: pool.figure === "" ? 36 : 6
            height: pool.figure === "" ? 48 : 34
            spacing: 6

            JackpotIndexIcon { id: machine; anchors.verticalCenter: parent.verticalCenter; size: 40 }
            FitLabel {
                width: Math.min(implicitWidth, button.width - 200)
                height: parent.height
                textKey: "JackpotWndTitle"
                color: Skin.onHero
                font { pixelSize: Style.title; weight: Font.Black; capitalization: Font.AllUppercase; letterSpacing: 1 }
                minimumPixelSize: Style.caption
            }
        }
        PrizePool {
            id: pool
            objectName: "PrizePool"
            x: Style.pad
            y: 44
            width: parent.width - 2 * x
            height: figure === "" ? 0 : 64
            widestReel: 44
            onSeenChanged: machine.roll()
            onFigureChanged: if (rolls && seen) machine.roll()
        }
        Shine { pause: 9 }
    }
}
