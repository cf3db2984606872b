import QtQuick
import Scene
import Ui

// A picture of the family by its name; ui/art/README.md lists them.
ArtItem {
    property real size: 64
    width: size
    height: size
    // Gold on gold would be dull.
    tint: Math.abs(Skin.accent.hslHue - 0.12) < 0.06 ? Skin.secondary : Skin.accent
}
