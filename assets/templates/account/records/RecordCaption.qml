import QtQuick
import Scene
import Ui

Label {
    color: Skin.textMuted
    font.pixelSize: Style.tiny + 1
}
