import QtQuick
import Scene
import Ui

// The card that stands in the player's place while nobody is logged in.
HeroCard {
    height: body.height + 2 * Style.margin

    Column {
        id: body
        x: Style.margin
        y: Style.margin
        width: parent.width - 2 * Style.margin
        spacing: Style.pad

        Item {
            width: parent.width
            height: Math.max(words.height, 104)
            Rays { anchors.centerIn: gift; size: 140 }
            Art { id: gift; anchors { right: parent.right; verticalCenter: parent.verticalCenter } name: "gift"; size: 96 }
            Column {
                id: words
                anchors.verticalCenter: parent.verticalCenter
                width: gift.x - Style.gap
                spacing: 4
                Paragraph { textKey: "PersonalWndWelcome"; color: Skin.onHero; font.pixelSize: Style.title; font.weight: Font.Bold; lineHeight: 1 }
                Paragraph { textKey: "PersonalWndWelcomeHint"; color: Skin.onHeroMuted; visible: bonus.text === "" }
                Paragraph { textKey: "PersonalWndRegisterBonus"; color: Skin.onHeroMuted; visible: bonus.text !== "" }
                CountUp { id: bonus; objectName: "RegisteBonusText"; width: parent.width; visible: text !== ""; color: Skin.gold; font.pixelSize: 34 }
            }
        }
        Row {
            spacing: 12
            Button { objectName: "RegisterButton"; width: (body.width - 12) / 2; kind: "gold"; textKey: "PersonalWndRegister"; Shine {} }
            Button { objectName: "LoginButton"; width: (body.width - 12) / 2; kind: "secondary"; textKey: "PopLoginAndRegisterTitle" }
        }
    }
}
