import QtQuick
import Scene
import Ui

// A text with links. In C++ it is a Part<HrefText>.
HrefText {
    color: Skin.textMuted
    linkColor: Skin.accent
    font.family: Style.font
    font.pixelSize: Style.body
    wrapMode: Text.Wrap
}
