import QtQuick
import Scene
import Ui

// A group's games as a chart, and the button that unfolds the rest.
Column {
    GameChart { width: parent.width }
    UnfoldButton {}
}
