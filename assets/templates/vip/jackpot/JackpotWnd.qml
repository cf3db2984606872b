import QtQuick
import Scene
import Ui
import "exchange"
import "lottery"
import "pool"
import "ranking"

CanvasObject {
    id: window
    property bool loaded: false
    property bool failed: false
    // True if the site has switched all panels off.
    property bool empty: false

    component: "JackpotWnd"
    anchors.fill: parent

    Rectangle { anchors.fill: parent; color: Skin.background }
    ScrollView {
        objectName: "JackpotScroll"
        anchors.fill: parent

        Column {
            x: Math.round((window.width - width) / 2)
            width: Math.min(window.width - 2 * Style.pad, Style.pageWidth)
            topPadding: 12
            // Room at the end for the floating buttons.
            bottomPadding: 72
            spacing: Style.gap

            PoolStage { width: parent.width; visible: !window.empty }
            JackpotFailure { visible: window.failed }
            EmptyState { width: parent.width; visible: window.loaded && window.empty; textKey: "JackpotClosed" }
            Column {
                width: parent.width
                visible: window.loaded
                spacing: Style.gap

                LotteryPanel { objectName: "JackpotLottery"; width: parent.width }
                ExchangePanel { objectName: "JackpotTaskProgressWnd"; width: parent.width }
                JackpotRankSheet { objectName: "JackpotRankSheet"; width: parent.width }
            }
        }
    }
}
