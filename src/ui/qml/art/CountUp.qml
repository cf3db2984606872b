import QtQuick
import Scene
import Ui

// An amount that runs up; given a width, it shrinks to fit. In C++ it is a Part<CountUpItem>.
CountUpItem {
    color: Skin.money
    font.family: Style.font
    font.pixelSize: Style.display
    font.weight: Font.Bold
    fontSizeMode: Text.HorizontalFit
    minimumPixelSize: Style.tiny
    verticalAlignment: Text.AlignVCenter
}
