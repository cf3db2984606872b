import QtQuick
import Scene
import Ui

// A text. For one of the program's own, set textKey.
UITextString {
    color: Skin.text
    font.family: Style.font
    font.pixelSize: Style.body
    elide: wrapMode === Text.NoWrap ? Text.ElideRight : Text.ElideNone
    verticalAlignment: Text.AlignVCenter
}
