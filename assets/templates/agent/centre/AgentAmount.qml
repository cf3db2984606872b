import QtQuick
import Scene
import Ui

// An amount in the agent centre. It shrinks rather than lose a digit.
FitLabel {
    objectName: "AgentAmount"
    color: Skin.money
    font { pixelSize: Style.heading; weight: Font.Bold }
}
