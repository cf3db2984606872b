import QtQuick
import Scene
import Ui

// The wheel of twelve slots, each with a text and a picture. In C++ it is a Part<Roulette>.
PrizeWheel {
    id: roulette
    // Silver, gold, diamond.
    property int tier: 0

    component: "Roulette"
    metal: [1, 0, 2][tier]
    tint: [Skin.hero, Skin.danger, Skin.secondary][tier]
    slice: Item {
        id: slot
        readonly property var prize: parent.prize
        readonly property color ink: parent.ink

        Label {
            objectName: "AwardText"
            y: 1.6 * roulette.unit
            width: parent.width
            height: 8.8 * roulette.unit
            text: slot.prize.text
            color: slot.ink
            horizontalAlignment: Text.AlignHCenter
            wrapMode: text.includes("\n") || text.length > 10 ? Text.WordWrap : Text.NoWrap
            elide: Text.ElideNone
            lineHeight: 0.9
            font { pixelSize: Math.round(4.6 * roulette.unit); weight: Font.Bold }
            fontSizeMode: Text.Fit
            minimumPixelSize: 6
        }
        PrizeIcon {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 10.6 * roulette.unit
            size: 10.6 * roulette.unit
            art: slot.prize.art
            url: slot.prize.icon
        }
    }
}
