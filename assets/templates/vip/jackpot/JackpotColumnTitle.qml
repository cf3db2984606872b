import QtQuick
import Scene
import Ui

JackpotLabel {
    height: 28
    color: Skin.textMuted
    font.pixelSize: Style.tiny + 1
}
