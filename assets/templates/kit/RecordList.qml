import QtQuick
import Scene
import Ui

// A list of records with their totals. The templates of its rows lie in it.
SceneObject {
    id: records
    component: "RecordList"
    property var totals: []
    property alias noDataKey: rows.noDataKey
    property alias pageSize: rows.pageSize
    default property alias rowTemplates: rows.content
    readonly property real side: Math.max(Style.pad, (width - Style.pageWidth) / 2)

    children: [
        Column {
            id: head
            x: records.side
            y: 12
            width: records.width - 2 * x
            spacing: 12

            TimePicker { objectName: "TimePicker"; width: parent.width }
            HeroCard {
                width: parent.width
                height: 76
                radius: Style.radius
                visible: records.totals.length > 0
                Row {
                    anchors.centerIn: parent
                    Repeater {
                        model: records.totals
                        Column {
                            width: (head.width - Style.gap) / records.totals.length
                            spacing: 4
                            Label {
                                x: 4
                                width: parent.width - 8
                                text: modelData.label
                                horizontalAlignment: Text.AlignHCenter
                                color: Skin.onHeroMuted
                                font.pixelSize: Style.caption
                            }
                            FitLabel {
                                objectName: "TotalAmount"
                                x: 4
                                width: parent.width - 8
                                text: modelData.value
                                horizontalAlignment: Text.AlignHCenter
                                color: Skin.gold
                                font { pixelSize: Style.title; weight: Font.Bold }
                            }
                        }
                    }
                }
            }
        },
        PagedList {
            id: rows
            objectName: "Rows"
            y: head.y + head.height + 4
            width: records.width
            height: records.height - y
            horizontalPadding: records.side
            verticalPadding: Style.gap
        },
        TopButton { list: rows }
    ]
}
