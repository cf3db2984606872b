import QtQuick
import Scene
import Ui

// A line of a Repeater whose model has "art", "title" and "value".
Item {
    id: row
    required property var modelData
    property color titleColor: Skin.textMuted
    property color valueColor: Skin.money
    property int valueSize: Style.body
    width: parent ? parent.width : 0
    height: 36

    Art { id: art; anchors.verticalCenter: parent.verticalCenter; name: row.modelData.art; size: row.height - 10 }
    Label {
        x: art.width + Style.gap
        width: value.x - x - Style.gap
        height: parent.height
        text: row.modelData.title
        color: row.titleColor
        font.pixelSize: Style.caption
        wrapMode: Text.Wrap
        fontSizeMode: Text.Fit
        minimumPixelSize: Style.least
    }
    Label {
        id: value
        anchors.right: parent.right
        width: Math.min(Math.ceil(measure.advanceWidth) + 2, row.width * 0.6)
        height: parent.height
        text: row.modelData.value
        color: row.valueColor
        font { pixelSize: row.valueSize; weight: Font.Bold }
        horizontalAlignment: Text.AlignRight
        wrapMode: Text.WordWrap
        fontSizeMode: Text.Fit
        minimumPixelSize: Style.least
    }
    TextMetrics { id: measure; font: value.font; text: row.modelData.value }
}
