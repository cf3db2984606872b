import QtQuick
import Scene
import Ui

// What a deposit brings. The lines down to the sum go to the balance. Where the bonuses below go, no reply tells.
SceneObject {
    component: "DepositSummary"
    width: parent.width
    height: card.height

    PayCard {
        id: card
        spacing: 10

        SummaryLine { objectName: "DepositAmountText"; titleKey: "DepositAmountTitle"; color: Skin.text }
        SummaryLine { objectName: "CashVoucherRebateText"; titleKey: "CashVoucher" }
        SummaryLine { objectName: "GetMoneyText"; titleKey: "MoneyCoinTitle"; color: Skin.text }
        Rectangle {
            visible: [bonus, rebate, wheel, earned].some(line => line.value !== "")  // qmllint disable
            width: parent.width
            height: 1
            color: Skin.line
        }
        SummaryLine { id: bonus; objectName: "ResultBonusText"; icon: "redeem"; titleKey: "BonusTitle" }
        SummaryLine { id: rebate; objectName: "ResultPerRebateText"; icon: "savings" }
        SummaryLine { id: wheel; objectName: "ResultReferralBonusText"; icon: "casino" }
        SummaryLine { id: earned; objectName: "ResultCashVoucherText"; icon: "confirmation_number"; titleKey: "DepositEarnedVoucher" }
    }
}
