import QtQuick
import Scene
import Ui

// The time that is left, as "30:00:00". In C++ it is a Part<CountdownText>.
CountdownText {
    color: Skin.text
    font.family: Style.font
    font.pixelSize: Style.body
    font.weight: Font.DemiBold
    verticalAlignment: Text.AlignVCenter
}
