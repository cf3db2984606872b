import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    component: "PopRecommend"
    titleKey: "PopRecommendTitle"

    PagedList {
        objectName: "Records"
        width: popup.bodyWidth
        height: Math.min(popup.bodyRoom, 500)
        padding: 1
        aloneHeight: height - 2
        noDataKey: "PopRecommendNoData"
        noDataArt: "friends"

        Template {
            objectName: "Record"
            ListCell {
                id: row
                component: "RecommendRecordUnit"
                property string art: "coin"
                implicitHeight: 72

                Rectangle { anchors.fill: parent; radius: Style.radius; color: Skin.surfaceRaised }
                Art { x: 10; anchors.verticalCenter: parent.verticalCenter; name: row.art; size: 36 }
                Column {
                    x: 54
                    width: parent.width - x - 12
                    anchors.verticalCenter: parent.verticalCenter
                    spacing: 1
                    Label { objectName: "RecordTitle"; width: parent.width - bonus.width - Style.gap; font { pixelSize: Style.body - 1; weight: Font.DemiBold } }
                    Label { objectName: "PlayerNameText"; width: parent.width - bonus.width - Style.gap; font.pixelSize: Style.caption }
                    Label { objectName: "DateText"; width: parent.width; color: Skin.textMuted; font.pixelSize: Style.caption - 1 }
                }
                Label { id: bonus; objectName: "BonusAmount"; x: parent.width - width - 12; anchors.verticalCenter: parent.verticalCenter; color: Skin.money; font { pixelSize: Style.heading; weight: Font.Bold } }
            }
        }
    }
}
