import QtQuick
import Scene
import Ui

// Running text, as wide as its parent. It takes no room while it is empty.
Label {
    width: parent.width
    visible: text !== ""
    wrapMode: Text.Wrap
    color: Skin.textMuted
    font.pixelSize: Style.caption
    lineHeight: 1.15
}
