import QtQuick
import Scene
import Ui
import "../payment"

ListCell {
    id: unit
    component: "CostDetailsUnit"
    // Whether this is a deposit or a bonus. Of any other kind of row only the time is shown.
    property bool known: true
    property bool deposit: true
    property bool passed: false
    implicitHeight: card.height

    PayCard {
        id: card
        spacing: 10

        Item {
            width: parent.width
            height: 40
            Art { visible: unit.known; name: unit.deposit ? "coins" : "gift"; size: 40 }
            Column {
                x: unit.known ? 52 : 0
                anchors.verticalCenter: parent.verticalCenter
                width: amount.x - x - Style.gap
                Label { width: parent.width; visible: unit.known; textKey: unit.deposit ? "CostDetailsWndDepositAmount" : "CostDetailsWndBonusAmount"; font.weight: Font.DemiBold }
                Label { objectName: "CreateTimeText"; width: parent.width; color: Skin.textMuted; font.pixelSize: Style.tiny }
            }
            Label { id: amount; objectName: "FavorableAmountText"; anchors.right: parent.right; height: parent.height; visible: unit.known; color: Skin.money; font { pixelSize: Style.heading; weight: Font.Bold } }
        }
        ProgressBar { objectName: "Progress"; width: parent.width; visible: unit.known }
        SummaryLine { objectName: "AuditPointFavorableAmountText"; visible: unit.known; titleKey: unit.deposit ? "CostDetailsWndDepositAuditPoint" : "CostDetailsWndBonusAuditPoint"; color: Skin.text }
        SummaryLine { objectName: "AmountText"; visible: unit.known; titleKey: unit.deposit ? "CostDetailsWndAdministrativeFee" : "CostDetailsWndPromotionDeduction"; color: unit.passed ? Skin.success : Skin.danger }
    }
}
