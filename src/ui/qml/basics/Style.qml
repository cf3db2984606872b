pragma Singleton
import QtQuick

// Sizes, radii, spacing and type of every screen. Colours are the skin's.
QtObject {
    // The room between neighbours, inside a card, and at the edge of a page or a popup.
    readonly property int gap: 8
    readonly property int pad: 16
    readonly property int margin: 20

    readonly property int radiusSmall: 8
    readonly property int radius: 14
    readonly property int radiusLarge: 22

    readonly property int touch: 48
    readonly property int barHeight: 56
    // The most that a page's content is wide.
    readonly property int pageWidth: 560

    // The one figure that a screen is about.
    readonly property int figure: 44
    readonly property int display: 28
    readonly property int title: 20
    readonly property int heading: 17
    readonly property int body: 15
    readonly property int caption: 13
    readonly property int tiny: 12
    // The smallest size to which a text shrinks before it is cut.
    readonly property int least: 9

    readonly property string font: "Roboto"

    // A press answers at once, a screen moves in a fifth of a second.
    readonly property int quick: 90
    readonly property int smooth: 200
}
