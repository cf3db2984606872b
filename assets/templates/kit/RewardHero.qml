import QtQuick
import Scene
import Ui

// The head of an activity: its art, a caption, the large amount and a note. It glows while something is due.
// What lies in it stands below, at full width. In C++ it is a RewardHero.
HeroCard {
    id: hero
    objectName: "Hero"
    property string art: "coins"
    property bool due: false
    property alias captionKey: caption.textKey
    property alias noteKey: note.textKey
    property alias figureKey: amount.textKey
    // Room at the top for a title picture, which the card then frames.
    property real coverRoom: 0
    default property alias content: below.data

    width: parent.width
    height: below.y + below.height + (below.height > 0 ? Style.pad : 0)
    border.color: Qt.alpha(Skin.gold, due ? 0.8 : 0.25)

    data: [
        Item {
            id: head
            y: hero.coverRoom
            width: parent.width
            height: Math.max(128, words.height + 2 * Style.pad)
            Rays { anchors.centerIn: picture; size: 124; turns: hero.due; opacity: hero.due ? 1 : 0.45 }
            Art { id: picture; anchors { right: parent.right; rightMargin: Style.pad; verticalCenter: parent.verticalCenter } name: hero.art; size: 96 }
            Column {
                id: words
                anchors { left: parent.left; leftMargin: Style.pad; right: picture.left; rightMargin: Style.gap; verticalCenter: parent.verticalCenter }
                spacing: 2
                Paragraph { id: caption; objectName: "HeroCaption"; color: Skin.onHero; font.weight: Font.DemiBold }
                CountUp { id: amount; objectName: "HeroAmount"; width: parent.width; color: Skin.gold; font { pixelSize: Style.figure; weight: Font.Black } }
                Paragraph { id: note; objectName: "HeroNote"; color: Skin.onHeroMuted }
            }
        },
        Column { id: below; x: Style.pad; y: head.y + head.height; width: parent.width - 2 * Style.pad; spacing: Style.gap }
    ]
}
