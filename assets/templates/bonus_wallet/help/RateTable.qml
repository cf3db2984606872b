import QtQuick
import Scene
import Ui

// A worked example above the site's rates. The Template of a row lies in it.
Column {
    id: table
    property bool loading: false
    property alias titleKey: title.textKey
    property alias rateKey: rate.textKey
    default property alias content: rows.data

    width: parent.width
    visible: loading || example.text !== ""

    data: [
        Item { width: parent.width; height: 72; visible: table.loading; Spinner { anchors.centerIn: parent } },
        Column {
            id: rows
            objectName: "AuditRateObj"
            width: parent.width
            visible: example.text !== ""
            spacing: 6

            Paragraph { id: example; objectName: "ProportionText" }
            Item {
                width: parent.width
                height: Math.max(title.height, rate.height) + 4
                Paragraph { id: title; objectName: "TableTitleText"; x: 12; width: rate.x - x - Style.gap; anchors.bottom: parent.bottom; color: Skin.text; font.weight: Font.DemiBold }
                Label { id: rate; anchors { right: parent.right; rightMargin: 12; top: title.top } font { pixelSize: Style.caption; weight: Font.DemiBold } }
            }
        }
    ]
}
