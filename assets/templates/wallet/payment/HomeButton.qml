import QtQuick
import Scene
import Ui

// The button that leads to the home page. It lies in a WindowFrame, and stands at the end of its bar.
IconButton {
    objectName: "HomeBtn"
    x: parent.width - width - 4
    y: -(Style.barHeight + height) / 2
    icon: "home"
}
