import QtQuick
import Scene
import Ui

WindowFrame {
    component: "CostDetailsWnd"
    titleKey: "CostDetailsWndTitle"

    EmptyState { objectName: "NoDataObj"; anchors { fill: parent; topMargin: parent.height / 4; bottomMargin: Style.margin } visible: false; textKey: "CostDetailsWndNoData" }
    RecyclingList {
        objectName: "LoopScroller"
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(parent.width, Style.pageWidth + 2 * Style.pad)
        height: parent.height
        padding: Style.pad
        spacing: 12
        dynamicSize: true

        Template { objectName: "AuditRemindTemplate"; CostDetailsAuditRemind {} }
        Template { objectName: "DetailsUnitTemplate"; CostDetailsUnit {} }
        Template { objectName: "EndTemplate"; ListCell { implicitHeight: 44; ListFootnote { anchors.fill: parent } } }
    }
    Spinner { objectName: "LoadingObj"; anchors.centerIn: parent; size: 44 }
    EmptyState {
        objectName: "FailedObj"
        anchors.fill: parent
        visible: false
        art: "failed"
        textKey: "CostDetailsWndFailed"
        RetryButton { objectName: "RetryBtn"; anchors.horizontalCenter: parent.horizontalCenter }
    }
}
