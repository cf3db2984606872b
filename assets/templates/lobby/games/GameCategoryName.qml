import QtQuick
import Scene
import Ui

FitLabel {
    x: 1
    y: 66
    width: parent.width - 2
    height: 20
    horizontalAlignment: Text.AlignHCenter
    font.pixelSize: Style.tiny
    font.weight: Font.DemiBold
}
