import QtQuick
import Scene
import Ui

// A card whose items stand below each other. It is as high as they are.
Card {
    default property alias content: column.data
    property alias spacing: column.spacing

    width: parent.width
    height: column.height + 2 * Style.pad

    Column { id: column; x: Style.pad; y: Style.pad; width: parent.width - 2 * Style.pad; spacing: 12 }
}
