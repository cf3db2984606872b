import QtQuick
import Scene
import Ui

// A line that gets smaller before it loses anything.
Label {
    fontSizeMode: Text.HorizontalFit
    minimumPixelSize: 9
}
