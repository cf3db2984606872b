import QtQuick
import Scene
import Ui

// A numbered step of an explanation.
Item {
    id: step
    property int number: 1
    property alias textKey: words.textKey
    property alias textName: words.objectName

    width: parent.width
    height: Math.max(24, words.y + words.height)

    Rectangle {
        width: 24
        height: 24
        radius: 12
        color: Skin.accent
        Label { anchors.centerIn: parent; text: step.number; color: Skin.onAccent; font { pixelSize: Style.caption; weight: Font.Bold } }
    }
    Paragraph { id: words; x: 34; y: 3; width: parent.width - x; color: Skin.text; font.pixelSize: Style.caption + 1 }
}
