import QtQuick
import Scene
import Ui

// The jackpot's sign: a small slot machine. Its digits mean nothing.
Item {
    id: icon
    property real size: 40
    property var digits: [7, 7, 7]
    property var before: digits
    property real turn: 1
    readonly property real reelWidth: Math.floor(size * 0.22)

    width: size
    height: size

    function roll() {
        before = digits
        digits = digits.map(() => Math.floor(Math.random() * 7))
        rolling.restart()
    }

    NumberAnimation { id: rolling; target: icon; property: "turn"; from: 0; to: 1; duration: 1500 }

    // The lever
    Rectangle { x: icon.size * 0.9; y: icon.size * 0.3; width: icon.size * 0.05; height: icon.size * 0.3; color: Skin.goldDeep }
    Rectangle { x: icon.size * 0.85; y: icon.size * 0.18; width: icon.size * 0.15; height: width; radius: width / 2; color: Skin.danger }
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
                Repeater {
                    model: 3
                    JackpotNnmber {
                        // They come to rest one after the other.
                        readonly property real way: Math.min(1, icon.turn * (1.5 - 0.25 * index))
                        readonly property int distance: 10 + (icon.digits[index] - icon.before[index] + 10) % 10
                        width: icon.reelWidth
                        height: Math.round(width * 1.5)
                        place: icon.before[index] + distance * (1 - Math.pow(1 - way, 3))
                    }
                }
            }
        }
    }
}
