import QtQuick
import Scene
import Ui
import "../../kit"

ActivityFrame {
    id: window
    property bool forWithdrawals: false
    property bool paysAnything: false

    component: "PerRebateWnd"
    hero: offer
    footer: ClaimBar { buttonName: "GetCashbackBtn"; buttonKey: "PerRebateWndGetCashbackBtn"; icon: window.forWithdrawals ? "account_balance" : "add_circle" }

    RewardHero {
        id: offer
        visible: window.paysAnything
        art: window.forWithdrawals ? "wallet" : "coins"
        captionKey: "ActivityUpTo"
        noteKey: window.forWithdrawals ? "PerRebateWndWithdrawNote" : "PerRebateWndDepositNote"
    }
    Column {
        width: parent.width
        visible: channels.heads.length > 0
        TierTable { id: channels; objectName: "Channels"; firstShare: 1.45 }
        Button { objectName: "ViewAllBtn"; width: parent.width; kind: "quiet"; icon: "format_list_bulleted"; textKey: "PerRebateWndViewAll" }
    }
}
