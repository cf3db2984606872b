import QtQuick
import Scene
import Ui

Label {
    horizontalAlignment: Text.AlignHCenter
    fontSizeMode: Text.HorizontalFit
    minimumPixelSize: Style.tiny - 1
}
