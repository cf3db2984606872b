import QtQuick
import Scene
import Ui

// The head of a window that has no figure of its own to show: what it is for, in words and a picture.
HeroCard {
    property alias art: art.name
    property alias headingKey: heading.textKey
    property alias headingName: heading.objectName
    property alias hintKey: hint.textKey
    width: parent.width
    height: Math.max(112, words.height + 2 * Style.pad)

    Art { id: art; anchors { right: parent.right; rightMargin: Style.pad; verticalCenter: parent.verticalCenter } size: 84 }
    Column {
        id: words
        anchors { left: parent.left; leftMargin: Style.margin; right: art.left; rightMargin: Style.gap; verticalCenter: parent.verticalCenter }
        spacing: 4
        Paragraph { id: heading; color: Skin.onHero; font.pixelSize: Style.title; font.weight: Font.Bold; lineHeight: 1 }
        Paragraph { id: hint; color: Skin.onHeroMuted }
    }
}
