import QtQuick
import Scene
import Ui

// A card that tells how much the running day or week has earned so far.
Card {
    property alias captionKey: caption.textKey
    property alias amountName: amount.objectName
    property alias noteName: note.objectName

    width: parent.width
    height: words.height + 2 * Style.pad

    Art { x: 12; anchors.verticalCenter: parent.verticalCenter; name: "calendar"; size: 64 }
    Column {
        id: words
        x: 88
        y: Style.pad
        width: parent.width - x - Style.pad
        Paragraph { id: caption }
        CountUp { id: amount; width: parent.width; height: 32; text: "–"; font.pixelSize: Style.title + 2 }
        Paragraph { id: note }
    }
}
