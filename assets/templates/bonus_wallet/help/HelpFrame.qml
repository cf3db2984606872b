import QtQuick
import Scene
import Ui

// A tall popup for the help. What lies in it scrolls in a column above its foot. Its height is the same on
// each page, so that the buttons keep their places.
PopupFrame {
    id: frame
    default property alias pages: column.data
    property alias foot: footItem.data
    property alias footHeight: footItem.height

    cardWidth: Math.min(width - 2 * 12, 440)
    content: [
        ScrollView {
            id: view
            objectName: "ScrollView"
            width: frame.bodyWidth
            height: Math.min(frame.bodyRoom, 680) - footItem.height - 12
            Column { id: column; width: parent.width; spacing: 12; bottomPadding: 12 }
        },
        Rectangle { x: -Style.margin; y: view.height; width: frame.cardWidth; height: 1; color: Skin.line },
        Item { id: footItem; y: view.height + 12; width: frame.bodyWidth; height: Style.touch }
    ]
}
