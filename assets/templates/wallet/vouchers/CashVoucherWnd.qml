import QtQuick
import Scene
import Ui

WindowFrame {
    component: "CashVoucherWnd"
    titleKey: "CashVoucher"

    ScrollView { anchors.fill: parent; padding: Style.pad; CashVoucherScheme {} }
}
