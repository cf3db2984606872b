import QtQuick
import Scene
import Ui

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
            visible: [bonus, rebate, referral, earned].some(line => line.value !== "")
            width: parent.width
            height: 1
            color: Skin.line
        }
        SummaryLine { id: bonus; objectName: "ResultBonusText"; icon: "redeem"; titleKey: "BonusTitle" }
        SummaryLine { id: rebate; objectName: "ResultPerRebateText"; icon: "savings" }
        SummaryLine { id: referral; objectName: "ResultReferralBonusText"; icon: "group" }
        SummaryLine { id: earned; objectName: "ResultCashVoucherText"; icon: "confirmation_number"; titleKey: "DepositEarnedVoucher" }
    }
}
