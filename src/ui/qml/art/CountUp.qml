import QtQuick
import Scene
import Ui

// An amount that runs to the next one; given a width, it shrinks to fit. In C++ it is a Part<CountUpItem>.
CountUpItem {
    id: figure
    // For a prize: a new amount pops up as a whole, and doesn't count up.
    property bool pops: false

    color: Skin.money
    font.family: Style.font
    font.pixelSize: Style.display
    font.weight: Font.Bold
    fontSizeMode: Text.HorizontalFit
    minimumPixelSize: Style.least
    verticalAlignment: Text.AlignVCenter

    onTextChanged: if (pops) pop.restart()
    NumberAnimation { id: pop; target: figure; property: "scale"; from: 0.5; to: 1; duration: 2 * Style.smooth; easing.type: Easing.OutBack }
}
