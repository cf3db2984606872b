import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    component: "PopupCashVoucherDetail"
    titleKey: "CashVoucher"

    ScrollView { width: parent.width; height: Math.min(implicitHeight, popup.bodyRoom); CashVoucherScheme {} }
}
