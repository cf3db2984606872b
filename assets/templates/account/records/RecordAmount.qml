import QtQuick
import Scene
import Ui

// The amount of a record. It shrinks rather than lose a digit.
FitLabel {
    font { pixelSize: Style.heading; weight: Font.Bold }
}
