import QtQuick
import Scene
import Ui

// A list for measurements, as heavy as those of real screens: every text and the picture change with the row.
WindowFrame {
    RecyclingList {
        objectName: "List"
        anchors.fill: parent
        padding: Style.pad
        spacing: Style.gap

        Template {
            objectName: "Bet"
            ListCell {
                id: bet
                component: "BenchRecordCell"
                card: true
                autoTriggerZone: true
                implicitHeight: 72
                RemotePicture { objectName: "Cover"; x: Style.pad; y: 12; width: 48; height: 48; radius: Style.radiusSmall }
                Column {
                    x: 72
                    anchors.verticalCenter: parent.verticalCenter
                    width: bet.width - x - amount.width - 2 * Style.pad
                    Label { objectName: "Title"; width: parent.width; font.weight: Font.DemiBold }
                    Label { objectName: "Time"; width: parent.width; color: Skin.textMuted; font.pixelSize: Style.caption }
                    Label { objectName: "Detail"; width: parent.width; color: Skin.textMuted; font.pixelSize: Style.caption }
                }
                Label {
                    id: amount
                    objectName: "Amount"
                    anchors.right: parent.right
                    anchors.rightMargin: Style.pad
                    height: parent.height
                    color: Skin.success
                    font.pixelSize: Style.heading
                }
            }
        }
        Template {
            objectName: "Bonus"
            ListCell {
                component: "BenchRecordCell"
                card: true
                implicitHeight: 168
                Column {
                    x: Style.pad
                    y: Style.pad
                    width: parent.width - 2 * Style.pad
                    spacing: Style.gap
                    Row {
                        spacing: Style.gap
                        Label { objectName: "Title"; font.weight: Font.DemiBold }
                        Label { objectName: "Amount"; color: Skin.accent }
                    }
                    Label { objectName: "Detail"; width: parent.width; wrapMode: Text.Wrap; color: Skin.textMuted }
                    ProgressBar { objectName: "Progress"; width: parent.width }
                    Item {
                        width: parent.width
                        height: Style.touch
                        Label { objectName: "Time"; height: parent.height; font.pixelSize: Style.caption }
                        Button { anchors.right: parent.right; kind: "secondary"; textKey: "ListRetry" }
                    }
                }
            }
        }
    }
}
