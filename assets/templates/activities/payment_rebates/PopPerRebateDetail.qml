import QtQuick
import Scene
import Ui
import "../../kit"
import "../../wallet/deposit"

PopupFrame {
    id: popup
    property bool recommended: false

    component: "PopPerRebateDetail"

    ScrollView {
        width: popup.bodyWidth
        height: Math.min(implicitHeight, popup.bodyRoom)
        Column {
            width: parent.width
            spacing: Style.gap + 4

            DepositWayScroll { objectName: "DepositWayScroll"; x: -Style.pad; width: parent.width + 2 * Style.pad }
            Row {
                id: firsts
                readonly property real each: first.pays && ofDay.pays ? (width - spacing) / 2 : width
                width: parent.width
                visible: first.pays || ofDay.pays
                spacing: Style.gap
                FirstCashback { id: first; width: firsts.each; recommended: popup.recommended; art: "gift"; titleKey: "PerRebateWndFirstCashback"; amountName: "FirstCashbackRewardText" }
                FirstCashback { id: ofDay; width: firsts.each; recommended: popup.recommended; art: "calendar"; titleKey: "PerRebateWndDailyFirstCashback"; amountName: "DailyFirstCashbackRewardText" }
            }
            TierTable { objectName: "CashbackDetailsTable"; firstShare: 1.5 }
        }
    }
}
