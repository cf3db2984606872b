import QtQuick
import Scene
import Ui

// Shrinks rather than lose a digit.
Label {
    objectName: "AgentAmount"
    color: Skin.money
    font { pixelSize: Style.heading; weight: Font.Bold }
    fontSizeMode: Text.HorizontalFit
    minimumPixelSize: Style.tiny - 2
}
