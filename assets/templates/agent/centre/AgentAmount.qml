import QtQuick
import Scene
import Ui

// Shrinks rather than lose a digit.
FitLabel {
    objectName: "AgentAmount"
    color: Skin.money
    font { pixelSize: Style.heading; weight: Font.Bold }
}
