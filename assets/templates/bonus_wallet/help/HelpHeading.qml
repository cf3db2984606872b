import QtQuick
import Scene
import Ui

// The head of a help page, which tells its subject.
HeroCard {
    property alias art: picture.name
    property alias titleKey: title.textKey
    property alias textKey: words.textKey

    width: parent.width
    height: Math.max(92, column.height + 24)
    radius: Style.radius + 4

    Rays { anchors.centerIn: picture; size: 88; turns: false }
    Art { id: picture; x: 12; anchors.verticalCenter: parent.verticalCenter; size: 66 }
    Column {
        id: column
        x: 92
        width: parent.width - x - 12
        anchors.verticalCenter: parent.verticalCenter
        spacing: 2
        Paragraph { id: title; color: Skin.gold; lineHeight: 1; font { pixelSize: Style.heading + 1; weight: Font.Bold } }
        Paragraph { id: words; color: Skin.onHero }
    }
}
