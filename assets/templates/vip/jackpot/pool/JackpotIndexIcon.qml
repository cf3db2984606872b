import QtQuick
import Scene
import Ui

// The jackpot's sign: a small slot machine. Its digits mean nothing. While it is in sight somebody pulls the lever
// now and then.
JackpotIcon {
    id: icon
    property real size: 40
    property bool isAlive: false
    readonly property real reelWidth: Math.floor(size * 0.22)
    readonly property real reelHeight: Math.round(reelWidth * 1.5)

    width: size
    height: size
    numbers: [left, middle, right]
    minPauseTime: 40
    maxPauseTime: 90
    inTransition: pulling.running

    function roll() {
        playAni()
        if (!isAlive) playRandomAnimation()
        isAlive = true
    }
    onRun: { pulling.restart(); playAni(); playRandomAnimation() }
    onNoRun: playRandomAnimation()

    SequentialAnimation {
        id: pulling
        NumberAnimation { target: knob; property: "pull"; to: 1; duration: Style.quick; easing.type: Easing.OutQuad }
        NumberAnimation { target: knob; property: "pull"; to: 0; duration: 2 * Style.smooth; easing.type: Easing.OutBack }
    }

    // The lever of the slot machine.
    Rectangle { x: icon.size * 0.9; y: icon.size * 0.3; width: icon.size * 0.05; height: icon.size * 0.3; color: Skin.goldDeep }
    Rectangle {
        id: knob
        property real pull: 0
        x: icon.size * 0.85
        y: icon.size * (0.18 + 0.4 * pull)
        width: icon.size * 0.15
        height: width
        radius: width / 2
        color: Skin.danger
    }
    Rectangle {
        y: icon.size * 0.1
        width: icon.size * 0.9
        height: icon.size * 0.8
        radius: icon.size * 0.14
        gradient: Gradient {
            GradientStop { position: 0; color: Skin.gold }
            GradientStop { position: 1; color: Skin.goldDeep }
        }

        Rectangle {
            anchors.centerIn: parent
            width: reels.width + 4
            height: reels.height + 4
            radius: icon.size * 0.08
            color: Skin.heroDeep

            Row {
                id: reels
                anchors.centerIn: parent
                spacing: 1
                JackpotNnmber { id: left; width: icon.reelWidth; height: icon.reelHeight; place: 7 }
                JackpotNnmber { id: middle; width: icon.reelWidth; height: icon.reelHeight; place: 7 }
                JackpotNnmber { id: right; width: icon.reelWidth; height: icon.reelHeight; place: 7 }
            }
        }
    }
}
