import QtQuick
import Scene
import Ui

// A fund with its switch. Code sets "checked".
ButtonItem {
    id: row
    property bool checked: false
    property alias art: picture.name
    property alias titleKey: title.textKey
    property alias hintKey: hint.textKey

    width: parent.width
    height: Math.max(72, words.height + 24)

    Card { anchors.fill: parent; color: row.checked ? Skin.accentSoft : Skin.surfaceRaised; border.color: row.checked ? Skin.accent : Skin.line }
    Art { id: picture; x: 10; anchors.verticalCenter: parent.verticalCenter; size: 44 }
    Column {
        id: words
        x: 62
        width: track.x - x - Style.gap
        anchors.verticalCenter: parent.verticalCenter
        spacing: 2
        Paragraph { id: title; color: Skin.text; font { pixelSize: Style.body; weight: Font.DemiBold } }
        Paragraph { id: hint; font.pixelSize: Style.tiny }
    }
    Rectangle {
        id: track
        x: parent.width - width - 12
        anchors.verticalCenter: parent.verticalCenter
        width: 48
        height: 28
        radius: 14
        color: row.checked ? Skin.accent : Qt.alpha(Skin.textMuted, 0.4)
        Rectangle {
            x: row.checked ? 23 : 3
            y: 3
            width: 22
            height: 22
            radius: 11
            color: row.checked ? Skin.onAccent : Skin.onHero
            Behavior on x { NumberAnimation { duration: Style.quick } }
        }
    }
}
