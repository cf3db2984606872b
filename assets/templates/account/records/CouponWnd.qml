import QtQuick
import Scene
import Ui

WindowFrame {
    id: window
    component: "CouponWnd"
    titleKey: "CouponWndTitle"
    property bool hasVouchers: false
    property bool showsVouchers: false
    readonly property real side: Math.max(Style.pad, (width - Style.pageWidth) / 2)

    Column {
        id: head
        x: window.side
        y: 12
        width: parent.width - 2 * x
        spacing: 12
        Item {
            width: parent.width
            height: Style.touch
            visible: window.hasVouchers
            TabBar { objectName: "Tabs"; anchors.fill: parent }
            Rectangle { objectName: "CashVoucherPoint"; x: parent.width - 20; y: 10; width: 9; height: 9; radius: 5; color: Skin.danger }
        }
        Paragraph { textKey: window.showsVouchers ? "CashVoucherUse" : "CouponDescription" }
        DropDownButton { objectName: "SortBtn"; width: parent.width; visible: window.showsVouchers; icon: "filter_list" }
    }
    PagedList {
        id: items
        objectName: "Items"
        anchors { top: head.bottom; topMargin: 4; bottom: parent.bottom }
        width: parent.width
        horizontalPadding: window.side
        verticalPadding: Style.gap
        noDataKey: "CouponNoData"

        Template {
            objectName: "Coupon"
            TicketCell {
                component: "CouponItem"
                room: 96
                Button { objectName: "SendBtn"; x: parent.width - width - 10; y: 10; width: 92; height: 44; kind: "gold" }
            }
        }
        Template {
            objectName: "Voucher"
            TicketCell { component: "CashVoucherItme" }
        }
    }
    TopButton { list: items }
}
