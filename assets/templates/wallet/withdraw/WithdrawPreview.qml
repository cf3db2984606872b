import QtQuick
import Scene
import Ui
import "../payment"

SceneObject {
    component: "WithdrawPreview"
    width: parent.width
    height: card.height

    PayCard {
        id: card
        spacing: 10

        SummaryLine { objectName: "WithdrawAmountObj"; titleKey: "WithdrawAmountTitle"; color: Skin.text }
        SummaryLine { objectName: "ChargeObj"; titleKey: "WithdrawCharge"; color: Skin.text }
        Rectangle { visible: costs.visible || cards.value !== ""; width: parent.width; height: 1; color: Skin.line }
        SummaryLine { id: admin; objectName: "AdminCostObj"; color: Skin.danger }
        SummaryLine { id: discount; objectName: "ResultDiscountObj"; color: Skin.danger }
        Button { id: costs; objectName: "AuditRewardBtn"; width: parent.width; height: 44; visible: admin.value !== "" || discount.value !== ""; kind: "secondary"; icon: "receipt_long"; textKey: "CostDetailsWndTitle" }
        SummaryLine { id: cards; objectName: "BonusCard"; titleKey: "WithdrawBonusCard"; color: Skin.danger }
        Button { objectName: "UseReferralCoinsBtn"; width: parent.width; height: 44; visible: cards.value !== ""; kind: "secondary"; icon: "lock_open"; textKey: "WithdrawUnlockBonuses" }
        SummaryLine { id: rebate; objectName: "PerRebateObj"; icon: "savings" }
        Paragraph { visible: rebate.value !== ""; textKey: "ExtraBonusDepositGetTipBonus" }
    }
}
