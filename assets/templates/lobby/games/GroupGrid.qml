import QtQuick
import Scene
import Ui

// A group's games in rows, and the button that unfolds the rest.
Column {
    property alias featured: grid.featured
    property alias named: grid.named

    GameGrid { id: grid; width: parent.width }
    UnfoldButton {}
}
