import QtQuick
import Ui

// How a popup's card comes. It doesn't grow: words of another size would be drawn anew for every frame.
Translate {
    NumberAnimation on y { from: Style.margin; to: 0; duration: Style.smooth; easing.type: Easing.OutBack }
}
