import QtQuick
import Scene
import Ui

WindowFrame {
    component: "WithdrawWnd"
    titleKey: "WithdrawWndTitle"

    WithdrawalPage { objectName: "WithdrawalPage"; visible: false }
    GuestWithdrawalPage { objectName: "GuestWithdrawalPage"; visible: false }
}
