import QtQuick
import Scene
import Ui

// What a deposit brings. The lines down to the sum go to the balance.
SceneObject {
    id: summary
    component: "DepositSummary"
    property bool hasBonusWallet: false
    width: parent.width
    height: card.height

    PayCard {
        id: card
        spacing: 10

        SummaryLine { objectName: "DepositAmountText"; titleKey: "DepositAmountTitle"; color: Skin.text }
        SummaryLine { objectName: "CashVoucherRebateText"; titleKey: "CashVoucher" }
        SummaryLine { objectName: "ResultBonusText"; titleKey: "BonusTitle" }
        SummaryLine { objectName: "ResultPerRebateText" }
        SummaryLine { objectName: "GetMoneyText"; titleKey: "MoneyCoinTitle"; color: Skin.text }
        Rectangle {
            visible: [cashback, wheel, earned].some(line => line.value !== "")  // qmllint disable
            width: parent.width
            height: 1
            color: Skin.line
        }
        SummaryLine { id: earned; objectName: "ResultCashVoucherText"; icon: "confirmation_number"; titleKey: "DepositEarnedVoucher" }
        Paragraph { visible: summary.hasBonusWallet && [cashback, wheel].some(line => line.value !== ""); textKey: "DepositIntoBonusWallet" }  // qmllint disable
        SummaryLine { id: cashback; objectName: "ResultCashbackText"; icon: "redeem"; titleKey: "DepositCashback" }
        SummaryLine { id: wheel; objectName: "ResultReferralBonusText"; icon: "casino" }
    }
}
