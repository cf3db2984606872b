import QtQuick
import Scene
import Ui

// Shrinks rather than lose a digit.
FitLabel {
    font { pixelSize: Style.heading; weight: Font.Bold }
}
