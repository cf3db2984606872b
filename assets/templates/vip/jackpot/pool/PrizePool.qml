import QtQuick
import Scene
import Ui

// The site's pool on golden reels, for a hero card. The reels shrink until the figure fits.
SceneObject {
    id: pool
    // Set by the component.
    property string sign
    property string figure
    property bool rolls: false
    property bool seen: false

    property real widestReel: 38
    property bool centred: true
    // Emitted when a spin has ended.
    signal landed

    readonly property int digits: figure.replace(/\D/g, "").length
    // The width of the whole figure, with its gaps, separators and currency sign, in widths of a reel.
    readonly property real units: digits * 1.1 + (figure.length - digits) * 0.36 + sign.length * 0.7 + 0.2
    readonly property int reelWidth: Math.floor(Math.min(widestReel, width / units))
    // The progress of a spin, from 0 to 1. The reels come to rest from left to right.
    property real spin: 1

    component: "JackpotPrizePoolAmount"
    implicitHeight: Math.round(widestReel * 1.42)
    onSeenChanged: spinning.restart()

    NumberAnimation { id: spinning; target: pool; property: "spin"; from: 0; to: 1; duration: 1500; onFinished: pool.landed() }
    Row {
        id: reels
        x: pool.centred ? Math.round((pool.width - width) / 2) : 0
        y: Math.round((pool.height - height) / 2)
        height: Math.round(pool.reelWidth * 1.42)
        visible: pool.figure !== ""
        // Laid out from the right, so that the reels keep their places when the figure gains a digit.
        layoutDirection: Qt.RightToLeft
        spacing: Math.max(2, Math.floor(pool.reelWidth / 10))

        Repeater {
            model: 18
            Loader {
                id: slot
                readonly property string letter: pool.figure.charAt(pool.figure.length - 1 - index)
                readonly property bool isDigit: letter >= "0" && letter <= "9"
                readonly property real way: Math.min(1, pool.spin * (1 + 0.8 * index / Math.max(1, pool.figure.length)))
                property real place: isDigit ? Number(letter) : 0

                visible: letter !== ""
                active: isDigit
                width: isDigit ? pool.reelWidth : Math.round(pool.reelWidth * 0.24)
                height: reels.height
                sourceComponent: JackpotNnmber { width: pool.reelWidth; place: slot.place + 20 * (1 - Math.pow(1 - slot.way, 3)) }
                Behavior on place { enabled: pool.rolls && pool.seen; NumberAnimation { duration: 700; easing.type: Easing.InOutCubic } }

                Loader {
                    anchors.horizontalCenter: parent.horizontalCenter
                    anchors.bottom: parent.bottom
                    active: !slot.isDigit && slot.letter !== ""
                    sourceComponent: Label { text: slot.letter; color: Skin.gold; font.pixelSize: Math.max(1, pool.reelWidth); font.weight: Font.Black }
                }
            }
        }
        Loader {
            height: parent.height
            active: pool.figure !== ""
            sourceComponent: Label {
                rightPadding: 2
                text: pool.sign
                color: Skin.gold
                font.pixelSize: Math.max(1, pool.reelWidth)
                font.weight: Font.Black
            }
        }
    }
}
