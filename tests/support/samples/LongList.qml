import QtQuick
import Scene
import Ui

// A sample list of records with three kinds of rows. A "Nest" row holds a list of its own.
WindowFrame {
    title: "10,000"

    RecyclingList {
        id: records
        objectName: "List"
        anchors.fill: parent
        padding: Style.pad
        spacing: Style.gap

        Template {
            objectName: "Row"
            ListCell {
                component: "NumberCell"
                card: true
                autoTriggerZone: true
                implicitHeight: 64
                Icon { x: Style.pad; y: 20; name: "receipt_long"; color: Skin.accent }
                Label { x: 56; y: 12; textKey: "DepositPageTitle" }
                Label { x: 56; y: 34; text: "2026-01-31 12:00"; color: Skin.textMuted; font.pixelSize: Style.caption }
                Label {
                    objectName: "Text"
                    anchors.right: parent.right
                    anchors.rightMargin: Style.pad
                    height: parent.height
                    color: Skin.success
                    font.pixelSize: Style.heading
                }
            }
        }
        Template {
            objectName: "Tall"
            ListCell {
                component: "NumberCell"
                card: true
                implicitHeight: 120
                Column {
                    x: Style.pad
                    y: Style.pad
                    width: parent.width - 2 * Style.pad
                    spacing: Style.gap
                    Label { objectName: "Text"; font.pixelSize: Style.title; font.weight: Font.DemiBold }
                    Label { width: parent.width; textKey: "DoNotShowAgainToday"; color: Skin.textMuted }
                    ProgressBar { width: parent.width; value: 0.4 }
                }
            }
        }
        Template {
            objectName: "Nest"
            ListCell {
                card: true
                implicitHeight: 200
                RecyclingList {
                    objectName: "Inner"
                    anchors.fill: parent
                    horizontalPadding: Style.pad
                    Template {
                        objectName: "Row"
                        ListCell {
                            component: "NumberCell"
                            implicitHeight: 50
                            Label { objectName: "Text"; height: parent.height }
                        }
                    }
                }
            }
        }
    }
    TopButton { objectName: "Top"; list: records }
}
