import QtQuick
import Scene
import Ui
import "../../kit"
import "../../lobby/games"

SceneObject {
    id: rebate
    // "loading", "ready", "empty" or "failed"
    property string phase: "loading"
    readonly property real rowWidth: Math.min(width - 2 * Style.pad, Style.pageWidth)

    component: "RebackWaterPage"
    anchors.fill: parent

    Rectangle { anchors.fill: parent; color: Skin.background }
    PagedList {
        id: list
        objectName: "Rebates"
        anchors.fill: parent
        visible: rebate.phase === "ready"
        horizontalPadding: (rebate.width - rebate.rowWidth) / 2
        verticalPadding: 12
        aloneHeight: 260
        noDataKey: "RebackWaterWndNoGames"

        Template { objectName: "RebackWaterTopUnit"; RebackWaterTopUnit { rowWidth: rebate.rowWidth } }
        Template { objectName: "RebackWaterTopUnitWithMenu"; RebackWaterTopUnit { rowWidth: rebate.rowWidth; hasMenu: true } }
        Template {
            objectName: "RebackWaterManufacturerUnit"
            RebackWaterManufacturerUnit { implicitHeight: Math.round(Math.min(rebate.rowWidth * 0.3, 132)) }
        }
        Template {
            objectName: "RebackWaterGameGroup"
            ListCell {
                component: "RebackWaterGameGroup"
                implicitHeight: games.rowHeight
                GameGrid { id: games; width: rebate.rowWidth }
            }
        }
        Template {
            objectName: "RebackWaterEndUnit"
            ListCell { implicitHeight: 40; ListFootnote { anchors.fill: parent } }
        }
        Template {
            objectName: "RebackWaterStripUnit"
            ListCell {
                component: "RebackWaterStripUnit"
                implicitHeight: 124
                MoreOffers { y: 12 }
            }
        }
        Template { objectName: "End"; ListCell { implicitHeight: 1 } }
    }
    TopButton { list: list }
    EmptyState { anchors.fill: parent; visible: rebate.phase === "empty"; textKey: "AccountDetailNoDataActivities" }
    EmptyState {
        anchors.fill: parent
        visible: rebate.phase === "failed"
        art: "failed"
        textKey: "WebPageFailedTitle"
        RetryButton { objectName: "ReloadButton"; anchors.horizontalCenter: parent.horizontalCenter }
    }
}
