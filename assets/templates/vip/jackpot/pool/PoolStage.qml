import QtQuick
import Scene
import Ui

// The head of the jackpot's tab: the pool in a frame of running lights.
HeroCard {
    id: stage
    height: 184
    border.color: Qt.alpha(Skin.gold, 0.6)

    Item {
        anchors.fill: parent
        anchors.margins: 2
        clip: true
        Rays { anchors.horizontalCenter: parent.horizontalCenter; y: 20 - size / 2; size: 230; color: Qt.alpha(Skin.gold, 0.35) }
    }
    Burst { id: burst; anchors.centerIn: pool; playsAtOnce: false }
    Repeater {
        model: [-1, 1]
        Item {
            x: stage.width / 2
            transform: Scale { xScale: modelData }
            Art { x: 26; y: 32; name: "coins"; size: 46 }
            Art { x: 84; y: 20; name: "coin"; size: 26; rotation: 18; Floating { radiusX: 2; radiusY: 4; speed: 1.4 } }
            Art { x: 120; y: 46; name: "gem"; size: 24; rotation: -12; Floating { radiusX: 4; radiusY: 4; speed: 3; pointCount: 4; simpleMode: false } }
        }
    }
    Art { anchors.horizontalCenter: parent.horizontalCenter; y: 4; name: "crown"; size: 76 }
    Label {
        anchors.horizontalCenter: parent.horizontalCenter
        y: pool.figure === "" ? 108 : 78
        width: Math.min(implicitWidth, parent.width - 2 * Style.pad)
        leftPadding: 14
        rightPadding: 14
        height: pool.figure === "" ? 36 : 22
        textKey: pool.figure === "" ? "JackpotWndTitle" : "JackpotPoolTitle"
        horizontalAlignment: Text.AlignHCenter
        color: Skin.onHero
        font.pixelSize: pool.figure === "" ? Style.title : Style.caption
        font.weight: Font.Bold
        Rectangle { z: -1; anchors.fill: parent; radius: height / 2; color: Skin.heroDeep; border.color: Qt.alpha(Skin.gold, 0.5) }
    }
    PrizePool { id: pool; objectName: "PrizePool"; x: 14; y: 106; width: parent.width - 2 * x; onLanded: burst.play() }
    Row {
        id: lights
        readonly property int lit: Math.floor(beat.phase * 3)
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - 14
        spacing: 12

        Repeater {
            model: Math.max(0, Math.floor((stage.width - 40) / 17))
            Rectangle { width: 5; height: 5; radius: 2.5; color: Skin.gold; opacity: index % 3 === lights.lit ? 1 : 0.3 }
        }
    }
    Pulse { id: beat; seconds: 1.2 }
}
