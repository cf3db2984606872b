import QtQuick
import Scene
import Ui
import "../../kit"

WindowFrame {
    component: "CustomActivityHistoryWnd"
    titleKey: "CustomActivityHistory"

    RecordList {
        objectName: "Applications"
        anchors.fill: parent
        noDataKey: "CustomActivityHistoryNoData"

        Template {
            objectName: "Application"
            ListCell {
                id: cell
                // The decision about the application, as a text key. Empty until there is one.
                property string statusKey: ""
                readonly property var look: ({ IsPass: ["verified", Skin.success], IsApply: ["hourglass_top", Skin.warning], IsReject: ["block", Skin.danger] })[statusKey] ?? ["description", Skin.textMuted]

                component: "CustomActivityHistoryItem"
                card: true
                implicitHeight: remark.y + Math.max(18, remark.height) + 12

                Rectangle {
                    x: 12
                    y: 14
                    width: 40
                    height: 40
                    radius: 20
                    color: Qt.tint(Skin.surface, Qt.alpha(cell.look[1], 0.12))
                    Icon { anchors.centerIn: parent; name: cell.look[0]; size: 22; color: cell.look[1] }
                }
                FitLabel { objectName: "TimeText"; x: 64; y: 12; width: (status.visible ? status.x : parent.width) - x - 6; height: 22; font { pixelSize: Style.caption; weight: Font.DemiBold } }
                StateTag { id: status; objectName: "StatusTag"; x: parent.width - width - 12; y: 12; visible: cell.statusKey !== ""; textKey: cell.statusKey || "IsApply"; ink: cell.look[1] }
                Article { id: remark; objectName: "RemarkText"; x: 64; y: 38; width: parent.width - x - 12; color: text === "-" || text === "--" ? Skin.textMuted : Skin.text }
            }
        }
    }
}
