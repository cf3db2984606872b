import QtQuick
import Scene
import Ui

TextItem {
    color: Skin.text
    font.family: Style.font
    font.pixelSize: Style.body
    elide: wrapMode === Text.NoWrap ? Text.ElideRight : Text.ElideNone
    verticalAlignment: Text.AlignVCenter
}
