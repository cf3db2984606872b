import QtQuick
import Scene
import Ui

// The call to invite friends, for a HeroCard.
Item {
    width: parent.width
    height: Math.max(124, words.height + 2 * Style.pad)
    clip: true

    Rays { anchors.centerIn: art; size: 150; turns: false }
    Art { id: art; x: parent.width - width - 14; anchors.verticalCenter: parent.verticalCenter; name: "friends"; size: 104 }
    Column {
        id: words
        x: Style.pad + 2
        width: art.x - x - 4
        anchors.verticalCenter: parent.verticalCenter
        spacing: 6
        Label { width: parent.width; textKey: "AgentHeadline"; color: Skin.gold; wrapMode: Text.Wrap; font { pixelSize: Style.title + 3; weight: Font.Bold } }
        Paragraph { textKey: "AgentSubline"; color: Skin.onHeroMuted }
    }
}
