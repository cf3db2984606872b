import QtQuick
import Scene
import Ui

// The jackpot's sign: a small slot machine whose three reels roll now and then. Its digits mean nothing.
Item {
    id: icon
    property real size: 64
    // Of the three reels, and of the roll before.
    property var digits: [7, 7, 7]
    property var before: [7, 7, 7]
    readonly property real turn: rolls.phase

    width: size
    height: size

    function roll() {
        before = digits
        digits = digits.map(() => Math.floor(Math.random() * 7))
    }

    // One draw in two lets it stand.
    RandomClips { id: rolls; clips: 2; seconds: 2.6; pause: 4; onClipChanged: if (randomClip === 1) icon.roll(); else icon.before = icon.digits }

    // The lever
    Rectangle { x: parent.width * 0.89; y: parent.height * 0.3; width: parent.width * 0.05; height: parent.height * 0.32; radius: width / 2; color: Skin.goldDeep }
    Rectangle { x: parent.width * 0.855; y: parent.height * 0.2; width: parent.width * 0.125; height: width; radius: width / 2; color: Skin.danger }
    Rectangle {
        width: parent.width * 0.88
        height: parent.height * 0.84
        y: parent.height * 0.08
        radius: parent.width * 0.14
        border { width: 1; color: Qt.lighter(Skin.gold, 1.2) }
        gradient: Gradient {
            GradientStop { position: 0; color: Skin.gold }
            GradientStop { position: 1; color: Skin.goldDeep }
        }

        Rectangle {
            anchors.centerIn: parent
            width: parent.width * 0.86
            height: parent.height * 0.6
            radius: parent.radius * 0.6
            color: Skin.heroDeep

            Row {
                id: reels
                anchors.centerIn: parent
                spacing: 1
                Repeater {
                    model: 3
                    JackpotNnmber {
                        // They start one after the other, and come to rest in that order.
                        readonly property real way: Math.max(0, Math.min(1, (icon.turn - 0.02 * index) * (1.6 - 0.25 * index)))
                        readonly property bool rolling: icon.before !== icon.digits && icon.turn > 0
                        readonly property int distance: 10 + (icon.digits[index] - icon.before[index] + 10) % 10
                        width: Math.floor((icon.size * 0.88 * 0.86 - 6) / 3)
                        height: Math.round(width * 1.5)
                        place: rolling ? icon.before[index] + distance * (1 - Math.pow(1 - way, 3)) : icon.digits[index]
                    }
                }
            }
        }
    }
}
