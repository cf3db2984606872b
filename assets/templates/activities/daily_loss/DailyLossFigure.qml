import QtQuick
import Scene
import Ui

// One of the three figures of the summary.
Rectangle {
    property alias captionKey: caption.textKey
    property alias valueName: value.objectName
    property alias ink: value.color
    property real share

    width: (parent.width - 2 * Style.gap) * share
    height: 76
    radius: Style.radiusSmall + 2
    color: Skin.surfaceRaised

    FitLabel {
        id: value

        x: 4
        y: Style.gap
        width: parent.width - 8
        height: 26
        horizontalAlignment: Text.AlignHCenter
        font { pixelSize: Style.heading + 1; weight: Font.Black }
    }
    Paragraph { id: caption; x: 4; y: 34; width: parent.width - 8; height: 38; horizontalAlignment: Text.AlignHCenter; lineHeight: 1; font.pixelSize: Style.caption - 1 }
}
