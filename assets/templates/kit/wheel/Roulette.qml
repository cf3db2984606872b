import QtQuick
import Scene
import Ui

// The wheel of twelve slots, each with a text and a picture. In C++ it is a Part<Roulette>.
PrizeWheel {
    id: roulette
    // The wheel's tier: 0 is silver, 1 gold, 2 diamond.
    property int tier: 0

    component: "Roulette"
    metal: [1, 0, 2][tier]
    tint: [Skin.hero, Skin.danger, Skin.secondary][tier]
    slice: Item {
        id: slot
        readonly property var prize: parent.prize  // qmllint disable
        readonly property color ink: parent.ink  // qmllint disable
        // A text of two amounts takes room from the picture.
        readonly property bool crowded: prize.text.includes("\n")

        Label {
            objectName: "AwardText"
            // Aslant, the box around a large text reaches into the neighbouring slices.
            property string lookExempt: contentWidth + contentHeight > 16 * roulette.unit ? "contrast" : ""
            y: 1.6 * roulette.unit
            anchors.horizontalCenter: parent.horizontalCenter
            // The slice narrows toward the text's lower edge.
            width: 0.86 * parent.width
            height: (slot.crowded ? 12.4 : 8.8) * roulette.unit
            text: slot.prize.text
            color: slot.ink
            horizontalAlignment: Text.AlignHCenter
            wrapMode: slot.crowded || text.length > 9 ? Text.WordWrap : Text.NoWrap
            elide: Text.ElideNone
            lineHeight: 0.9
            font { pixelSize: Math.round(4.6 * roulette.unit); weight: Font.Bold }
            fontSizeMode: Text.Fit
            minimumPixelSize: 6
        }
        PrizeIcon {
            anchors.horizontalCenter: parent.horizontalCenter
            y: (slot.crowded ? 14.4 : 10.6) * roulette.unit
            size: (slot.crowded ? 9 : 10.6) * roulette.unit
            art: slot.prize.art
            url: slot.prize.icon
        }
    }
}
