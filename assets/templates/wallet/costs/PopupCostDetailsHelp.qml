import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    component: "PopupCostDetailsHelp"
    property bool loading: true
    property bool hasRates: false
    titleKey: "AuditRateTitle"

    ScrollView {
        width: parent.width
        height: Math.min(column.height, popup.bodyRoom)

        Column {
            id: column
            width: parent.width
            spacing: 6

            Paragraph { textKey: "AuditRateContent"; bottomPadding: Style.gap; horizontalAlignment: Text.AlignHCenter }
            Item { width: parent.width; height: 160; visible: popup.loading; Spinner { anchors.centerIn: parent } }
            EmptyState {
                width: parent.width
                visible: !popup.loading && !popup.hasRates
                textKey: "AuditRateNoData"
                RetryButton { objectName: "RetryBtn"; anchors.horizontalCenter: parent.horizontalCenter }
            }
            Template { objectName: "HelpUnitTemplate"; visible: false; AuditRateRow {} }
        }
    }
}
