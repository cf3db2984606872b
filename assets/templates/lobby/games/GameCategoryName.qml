import QtQuick
import Scene
import Ui

Label {
    x: 1
    y: 66
    width: parent.width - 2
    height: 20
    horizontalAlignment: Text.AlignHCenter
    font.pixelSize: Style.tiny + 1
    font.weight: Font.Medium
    fontSizeMode: Text.HorizontalFit
    minimumPixelSize: Style.tiny - 1
}
