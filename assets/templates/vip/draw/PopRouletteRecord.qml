import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    component: "PopRouletteRecord"
    titleKey: "RouletteRecordTitle"

    PagedList {
        objectName: "Draws"
        width: popup.bodyWidth
        height: Math.min(popup.bodyRoom, 480)
        padding: 0
        noDataKey: "RouletteRecordNoData"

        Template {
            objectName: "Draw"
            ListCell {
                id: row
                component: "RouletteRecordUnit"
                property string art: ""
                implicitHeight: 60

                Rectangle { anchors.fill: parent; radius: Style.radius; color: Skin.surfaceRaised }
                Art { x: 10; anchors.verticalCenter: parent.verticalCenter; size: 38; name: row.art }
                Label { objectName: "AwardTypeText"; x: 58; y: 9; width: price.x - x - Style.gap; height: 22; font.weight: Font.DemiBold }
                Label {
                    id: price
                    objectName: "PriceAmount"
                    anchors { right: parent.right; rightMargin: 12 }
                    y: 9
                    height: 22
                    color: Skin.money
                    font.weight: Font.Bold
                }
                Label { objectName: "RouletteTimeText"; x: 58; y: 32; color: Skin.textMuted; font.pixelSize: Style.caption }
                Label { objectName: "VipLevelText"; anchors.right: price.right; y: 32; color: Skin.textMuted; font.pixelSize: Style.caption }
            }
        }
    }
}
