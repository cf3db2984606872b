import QtQuick
import Scene
import Ui

// The head of a window without a figure to show. It tells in words and a picture what the window is for.
HeroCard {
    id: banner
    property alias art: art.name
    property alias headingKey: heading.textKey
    property alias headingName: heading.objectName
    property alias hintKey: hint.textKey
    // True if the picture stands above the words, as suits a short form on a high screen.
    property bool tall: false
    readonly property int alignment: tall ? Text.AlignHCenter : Text.AlignLeft

    width: parent.width
    height: tall ? art.size + words.height + 2 * Style.margin + 12 : Math.max(112, words.height + 2 * Style.pad)

    Rays { anchors.centerIn: art; visible: banner.tall; size: 172 }
    Art {
        id: art
        x: banner.tall ? (banner.width - width) / 2 : banner.width - width - Style.pad
        y: banner.tall ? Style.margin : (banner.height - height) / 2
        size: banner.tall ? 136 : 84
    }
    Column {
        id: words
        x: Style.margin
        y: banner.tall ? art.y + art.height + 12 : (banner.height - height) / 2
        width: (banner.tall ? banner.width - Style.margin : art.x - Style.gap) - x
        spacing: 4
        Paragraph { id: heading; horizontalAlignment: banner.alignment; color: Skin.onHero; font.pixelSize: Style.title; font.weight: Font.Bold; lineHeight: 1 }
        Paragraph { id: hint; horizontalAlignment: banner.alignment; color: Skin.onHeroMuted }
    }
}
