import QtQuick
import Scene
import Ui

FitLabel {
    color: Skin.textMuted
    font.pixelSize: Style.tiny
}
