import QtQuick
import Scene
import Ui

FitLabel {
    required property MenuUnit unit

    x: 2
    width: parent.width - 2 * x
    height: 18
    textKey: unit.nameKey
    horizontalAlignment: Text.AlignHCenter
    color: unit.selected ? Skin.accent : Skin.textMuted
    font { pixelSize: Style.tiny; weight: unit.selected ? Font.Bold : Font.DemiBold }
}
