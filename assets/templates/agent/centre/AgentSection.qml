import QtQuick
import Scene
import Ui

// A card under a heading. What "trailing" holds stands at the heading's end.
Card {
    id: section
    property alias titleKey: title.textKey
    property alias art: art.name
    property alias trailing: end.data
    default property alias content: column.data

    width: parent.width
    height: column.y + column.height + Style.pad

    data: [
        Art { id: art; x: 12; y: 10; size: 32 },
        FitLabel {
            id: title
            x: 52
            width: end.x - x - 4
            height: 52
            font.weight: Font.DemiBold
        },
        Row { id: end; x: section.width - width - 4; y: 2 },
        Column { id: column; x: Style.pad; y: 52; width: section.width - 2 * Style.pad; spacing: 12 }
    ]
}
