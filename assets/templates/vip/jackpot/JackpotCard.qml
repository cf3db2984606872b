import QtQuick
import Scene
import Ui

// A card as high as the column that lies in it.
Card {
    id: card
    property alias spacing: column.spacing
    property real padding: Style.pad
    default property alias content: column.data

    width: parent.width
    height: column.height + 2 * padding
    radius: Style.radiusLarge

    Column { id: column; x: card.padding; y: card.padding; width: card.width - 2 * x; spacing: 12 }
}
