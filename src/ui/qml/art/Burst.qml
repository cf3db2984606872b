import QtQuick
import Scene
import Ui

// Coins and confetti that fly from its place and fall: once when it appears, and again at play().
Item {
    id: burst
    property real reach: 170
    property bool playsAtOnce: true
    property real way: 1

    function play() { flight.restart() }

    onVisibleChanged: if (visible && playsAtOnce) play()
    Component.onCompleted: if (visible && playsAtOnce) play()
    NumberAnimation { id: flight; target: burst; property: "way"; from: 0; to: 1; duration: 1300 }

    Repeater {
        model: flight.running ? 28 : 0
        Item {
            required property int index
            // The golden angle spreads them evenly without looking regular.
            readonly property real angle: index * 2.4
            readonly property real distance: burst.reach * (0.45 + 0.55 * (index * 0.618 % 1)) * (1 - Math.pow(1 - burst.way, 3))
            x: burst.width / 2 + Math.cos(angle) * distance
            y: burst.height / 2 + Math.sin(angle) * distance + burst.reach * burst.way * (0.9 * burst.way - 0.4)
            rotation: (index % 2 ? 500 : -420) * burst.way
            opacity: Math.min(1, 3 * (1 - burst.way))

            Art { anchors.centerIn: parent; visible: parent.index % 3 === 0; name: "coin"; size: 22 }
            Rectangle {
                anchors.centerIn: parent
                visible: parent.index % 3 !== 0
                width: 6
                height: 11
                radius: 2
                antialiasing: true
                color: [Skin.gold, Skin.accent, Skin.danger, Skin.secondary][parent.index % 4]
            }
        }
    }
}
