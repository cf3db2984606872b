import QtQuick
import Scene
import Ui

// A tier that a deposit earns. "look" is "deposit", "claim" or "idle".
SceneObject {
    id: tier
    property string look: "deposit"
    property bool hot: false
    readonly property bool due: look === "claim"

    component: "RechargeRebateUnit"
    width: parent ? parent.width : 0
    height: Math.max(72, words.height + 20)

    Card {
        anchors.fill: parent
        color: tier.due ? Skin.accentSoft : Skin.surface
        border { width: tier.due ? 2 : 1; color: tier.due ? Skin.goldDeep : Skin.line }
    }
    HeroCard {
        id: plate
        x: Style.gap
        anchors.verticalCenter: parent.verticalCenter
        width: tier.width < 320 ? 68 : 80
        height: 56
        radius: Style.radiusSmall + 2
        Art { anchors.horizontalCenter: parent.horizontalCenter; y: 3; name: "coins"; size: 30 }
        FitLabel {
            objectName: "BonusText"
            x: 3
            y: 32
            width: parent.width - 6
            height: 20
            horizontalAlignment: Text.AlignHCenter
            color: Skin.gold
            font.weight: Font.Black
            minimumPixelSize: 8
        }
    }
    Column {
        id: words
        anchors { left: plate.right; leftMargin: 10; right: button.left; rightMargin: Style.gap; verticalCenter: parent.verticalCenter }
        spacing: 2
        Paragraph { objectName: "DepositMoneyText"; color: Skin.text; lineHeight: 1; font { pixelSize: Style.caption + 1; weight: Font.DemiBold } }
        Paragraph { objectName: "BonusMoneyText"; color: Skin.money; lineHeight: 1 }
        Flow {
            width: parent.width
            spacing: 4
            visible: tier.hot || rate.text !== ""
            StateTag { objectName: "HotTag"; visible: tier.hot; ink: Skin.danger; textKey: "RechargeRebateHot" }
            Label { id: rate; objectName: "BonusRateTagText"; height: 22; color: tier.hot ? Skin.danger : Skin.accent; font { pixelSize: Style.caption; weight: Font.Bold } }
        }
    }
    Button {
        id: button
        objectName: "ConfirmBtn"
        anchors { right: parent.right; rightMargin: Style.gap + 2; verticalCenter: parent.verticalCenter }
        width: tier.width < 320 ? 80 : 92
        height: 44
        kind: tier.due ? "gold" : "secondary"
        interactable: tier.look !== "idle"
        Shine { visible: tier.due }
    }
}
