import QtQuick
import Scene
import Ui
import ".."
import "../../../kit"

SceneObject {
    component: "PoxyRecordsTag"
    visible: false

    RecordList {
        objectName: "Records"
        anchors.fill: parent
        pageSize: 12
        noDataKey: "AgentRecordsNoData"

        Template {
            objectName: "Bonus"
            ListCell {
                id: bonus
                component: "RecordAgentBonusItem"
                property string art: "coin"
                property bool received: false
                implicitHeight: 72
                card: true

                Art { x: 12; anchors.verticalCenter: parent.verticalCenter; name: bonus.art; size: 40 }
                Column {
                    x: 62
                    width: end.x - x - 4
                    anchors.verticalCenter: parent.verticalCenter
                    spacing: 2
                    Label { objectName: "TypeText"; width: parent.width; font.weight: Font.DemiBold }
                    Label { objectName: "PlayerAccountText"; width: parent.width; visible: text !== ""; font.pixelSize: Style.caption; lineHeightMode: Text.FixedHeight; lineHeight: 18 }
                    Label { objectName: "TimeText"; width: parent.width; color: Skin.textMuted; font.pixelSize: Style.caption - 1 }
                }
                Column {
                    id: end
                    x: parent.width - width - Style.pad
                    width: parent.width * 0.3
                    anchors.verticalCenter: parent.verticalCenter
                    spacing: 2
                    AgentAmount { objectName: "BonusAmountText"; width: parent.width; horizontalAlignment: Text.AlignRight }
                    Label {
                        objectName: "StatusText"
                        width: parent.width
                        visible: text !== ""
                        color: bonus.received ? Skin.success : Skin.warning
                        horizontalAlignment: Text.AlignRight
                        font { pixelSize: Style.caption - 1; weight: Font.DemiBold }
                    }
                }
            }
        }
    }
}
