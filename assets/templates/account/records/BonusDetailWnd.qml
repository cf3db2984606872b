import QtQuick
import Scene
import Ui

WindowFrame {
    id: window
    component: "BonusDetailWnd"
    titleKey: "BonusDetailWndTitle"
    readonly property real side: Math.max(Style.pad, (width - Style.pageWidth) / 2)

    Column {
        id: head
        x: window.side
        y: 12
        width: parent.width - 2 * x
        spacing: Style.gap
        TabBar { objectName: "Tabs"; width: parent.width }
        DropDownButton { objectName: "DropdownButton"; width: parent.width; icon: "filter_list" }
    }
    PagedList {
        id: bonuses
        objectName: "Bonuses"
        anchors { top: head.bottom; topMargin: 4; bottom: parent.bottom }
        width: parent.width
        horizontalPadding: window.side
        verticalPadding: Style.gap
        noDataKey: "BonusDetailNoData"

        Template {
            objectName: "Audit"
            ListCell {
                id: audit
                component: "BonusDetailItem"
                // "first", "waiting" or "complete"
                property string phase: "complete"
                property var facts: []
                readonly property real inner: width - 2 * Style.pad
                implicitHeight: 104
                card: true

                Art { x: 10; y: 8; name: audit.phase === "complete" ? "chest_open" : audit.phase === "first" ? "chest_due" : "chest"; size: 38 }
                FitLabel { objectName: "BonusTitle"; x: 54; y: 9; width: (first.visible ? first.x : tag.x) - x - Style.gap; height: 20; font.weight: Font.DemiBold; minimumPixelSize: Style.tiny }
                RecordCaption { x: 54; y: 29; visible: first.visible; textKey: "BonusDetailWaiting" }
                StateTag {
                    id: tag
                    x: audit.width - width - Style.pad
                    y: 14
                    visible: !first.visible
                    textKey: audit.phase === "first" ? "BonusDetailInProgress" : "BonusDetailCompleted"
                    ink: audit.phase === "first" ? Skin.warning : Skin.success
                }
                Button { id: first; objectName: "SetFirstButton"; x: audit.width - width - 4; y: 3; width: 120; height: 44; visible: audit.phase === "waiting"; kind: "quiet"; icon: "vertical_align_top"; textKey: "BonusDetailSetFirst" }
                Column {
                    x: Style.pad
                    y: 52
                    Repeater {
                        model: audit.facts
                        Item {
                            width: audit.inner
                            height: 22
                            RecordCaption { width: parent.width - value.width - Style.gap; height: 22; textKey: modelData.key; font.pixelSize: Style.caption }
                            Label { id: value; anchors.right: parent.right; height: 22; text: modelData.value; font { pixelSize: Style.caption; weight: Font.DemiBold } }
                        }
                    }
                }
                ProgressBar { objectName: "PercentImg"; x: Style.pad; y: audit.height - 42; width: audit.inner }
                RecordCaption { objectName: "ProgressText"; x: Style.pad; y: audit.height - 28 }
                RecordCaption { objectName: "PercentText"; x: audit.width - width - Style.pad; y: audit.height - 28; color: Skin.accent; font.weight: Font.Bold }
            }
        }
    }
    TopButton { list: bonuses }
}
