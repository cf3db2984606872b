import QtQuick
import Scene
import Ui

FitLabel {
    height: 28
    color: Skin.textMuted
    font.pixelSize: Style.caption - 1
}
