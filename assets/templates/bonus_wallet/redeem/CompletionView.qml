import QtQuick
import Scene
import Ui

// Shows what spending the amount brings: the card's bonus, or a cheaper withdrawal.
HeroCard {
    id: view
    property bool isRow: false

    radius: Style.radius

    Rays { anchors.centerIn: prize; size: 124 }
    Art { id: prize; x: 12; anchors.verticalCenter: parent.verticalCenter; name: view.isRow ? "wallet" : "chest_open"; size: 100 }
    Column {
        objectName: "BonusObj"
        x: 124
        width: parent.width - x - 12
        anchors.verticalCenter: parent.verticalCenter
        visible: !view.isRow

        FitLabel {
            objectName: "BonusFavorableText"
            width: parent.width
            color: Skin.gold
            font { pixelSize: 36; weight: Font.Bold }
            minimumPixelSize: Style.caption
        }
        Paragraph { objectName: "BonusVIPBonusText"; color: Skin.gold; font.weight: Font.DemiBold }
        Paragraph { objectName: "BonusCompletionText"; color: Skin.onHero; font.pixelSize: Style.body }
    }
    Label {
        objectName: "FreezeWithdrawFavorableText"
        x: 124
        width: parent.width - x - 12
        height: parent.height
        visible: view.isRow
        wrapMode: Text.Wrap
        color: Skin.gold
        font { pixelSize: Style.title; weight: Font.Bold }
    }
}
