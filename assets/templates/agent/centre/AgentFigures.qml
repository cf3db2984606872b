import QtQuick
import Scene
import Ui

// Figures as tiles: each a {key, value}.
Grid {
    id: grid
    property var figures: []
    property color ink: Skin.text

    width: parent.width
    columns: Math.max(1, figures.length === 4 ? 2 : figures.length)
    spacing: Style.gap
    visible: figures.length > 0

    Repeater {
        model: grid.figures
        Rectangle {
            width: (grid.width + grid.spacing) / grid.columns - grid.spacing
            height: 72
            radius: Style.radiusSmall + 2
            color: Skin.surfaceRaised

            Column {
                x: 4
                width: parent.width - 8
                anchors.verticalCenter: parent.verticalCenter
                AgentAmount { width: parent.width; height: 26; text: modelData.value; color: grid.ink; horizontalAlignment: Text.AlignHCenter }
                Label {
                    width: parent.width
                    height: grid.columns > 2 ? 32 : 20
                    textKey: modelData.key
                    color: Skin.textMuted
                    font.pixelSize: Style.caption - 1
                    wrapMode: Text.Wrap
                    fontSizeMode: Text.Fit
                    minimumPixelSize: Style.least
                    horizontalAlignment: Text.AlignHCenter
                }
            }
        }
    }
}
