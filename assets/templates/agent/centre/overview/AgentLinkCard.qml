import QtQuick
import Scene
import Ui
import "../.."

HeroCard {
    id: card
    height: copy.y + copy.height + Style.pad

    AgentHeadline { id: head }
    Rectangle {
        id: link
        x: Style.pad
        y: head.height
        width: parent.width - 2 * Style.pad
        height: 44
        radius: Style.radius
        color: Qt.darker(Skin.heroDeep, 1.3)
        border { width: 1; color: Qt.alpha(Skin.gold, 0.3) }

        Icon { x: 12; height: parent.height; name: "link"; size: 20; color: Skin.gold }
        // The link is cut in its middle, because its end is the player's own code.
        Label { id: address; objectName: "LinkTxt"; x: 40; width: parent.width - x - 12; height: parent.height; color: Skin.onHero; elide: Text.ElideMiddle; font.pixelSize: Style.body - 1 }
    }
    Button { id: copy; objectName: "CopyBtn"; x: link.x; y: link.y + link.height + 10; width: link.width; interactable: address.text !== ""; kind: "gold"; icon: "content_copy"; textKey: "AgentCopyLink" }
}
