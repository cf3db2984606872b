import QtQuick
import Scene
import Ui

// A frame that marks its content as an example. What lies in it stands in a column.
Rectangle {
    default property alias content: column.data

    width: parent.width
    height: column.y + column.height + Style.gap
    radius: Style.radius + 4
    color: Skin.surfaceRaised

    data: [
        Icon { x: 12; y: 7; name: "visibility"; size: 15; color: Skin.textMuted },
        Label { x: 32; y: 4; height: 21; textKey: "FreezeBonusExample"; color: Skin.textMuted; font { pixelSize: Style.tiny; weight: Font.DemiBold } },
        Column { id: column; x: Style.gap; y: 28; width: parent.width - 2 * x; spacing: Style.gap }
    ]
}
