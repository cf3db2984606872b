import QtQuick
import Scene
import Ui
import ".."

SceneObject {
    id: offer
    // True if some tiers of the exchange have a bonus.
    property bool tiered: false

    component: "JackpotRedeemOfferComponent"
    height: column.height

    Template {
        objectName: "UnitTemplate"
        SceneObject {
            id: tier
            property int position: 0

            component: "RedeemOfferUnit"
            width: (tiers.width - tiers.spacing) / 2
            height: 56

            Rectangle { anchors.fill: parent; radius: Style.radius; color: Skin.surfaceRaised }
            Art { x: Style.gap; anchors.verticalCenter: parent.verticalCenter; name: ["coin", "coins", "wallet", "chest_due"][Math.min(3, tier.position)]; size: 34 }
            Column {
                x: 48
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width - x - 6
                Label { objectName: "ProbabilityText"; width: parent.width; visible: text !== ""; color: Skin.money; font.weight: Font.Bold }
                FitLabel { objectName: "AmountRangeText"; width: parent.width; color: Skin.textMuted; font.pixelSize: Style.caption }
            }
        }
    }
    Column {
        id: column
        width: parent.width
        spacing: 12

        FitLabel { objectName: "ExchangeProbabilityText"; width: parent.width; color: Skin.money; font.pixelSize: Style.title; font.weight: Font.Bold }
        Paragraph { visible: offer.tiered; textKey: "JackpotExchangeTiers" }
        Grid { id: tiers; objectName: "RedeemOfferListRoot"; width: parent.width; visible: offer.tiered; columns: 2; spacing: Style.gap }
        Row {
            width: parent.width
            spacing: Style.gap
            CoinBalance { width: parent.width - button.width - parent.spacing; figureName: "CoinsAmount" }
            Button { id: button; objectName: "RedeemOfferButton"; width: Math.round(parent.width * 0.42); textKey: "JackpotExchangeSubmit" }
        }
    }
}
