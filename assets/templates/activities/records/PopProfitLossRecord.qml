import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    property int count: 0
    property string rowArt: "shield"

    component: "PopProfitLossRecord"
    titleKey: "PopProfitLossRecordTitle"

    Column {
        width: popup.bodyWidth

        Rectangle {
            id: head
            objectName: "TableTitleObj"
            width: parent.width
            height: 40
            visible: popup.count > 0
            radius: Style.radiusSmall
            color: Skin.surfaceRaised
            Label { x: 12; height: parent.height; textKey: "PopProfitLossRecordDate"; color: Skin.textMuted; font.pixelSize: Style.caption }
            Label { objectName: "RevenueTitle"; anchors { right: parent.right; rightMargin: 12 } height: parent.height; color: Skin.textMuted; font.pixelSize: Style.caption }
        }
        RecyclingList {
            objectName: "Records"
            width: parent.width
            height: Math.min(popup.count * 52 + Style.barHeight, popup.bodyRoom - head.height, 440)
            visible: popup.count > 0

            Template {
                objectName: "ProfitLossRecordUnit"
                ListCell {
                    component: "ProfitLossRecordUnit"
                    implicitHeight: 52
                    Art { x: 8; anchors.verticalCenter: parent.verticalCenter; name: popup.rowArt; size: 30 }
                    Label { objectName: "TimeText"; x: 46; height: parent.height }
                    CountUp { objectName: "RevenueText"; x: parent.width / 2; width: parent.width / 2 - 12; height: parent.height; horizontalAlignment: Text.AlignRight; font.pixelSize: Style.heading }
                    Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 1; color: Skin.line }
                }
            }
            Template {
                objectName: "ProfitLossRecordEndUnit"
                ListCell { implicitHeight: Style.barHeight; ListFootnote { anchors.fill: parent } }
            }
        }
        EmptyState { objectName: "NoDataObj"; width: parent.width; visible: popup.count === 0; textKey: "PopProfitLossRecordNoData" }
    }
}
