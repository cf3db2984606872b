import QtQuick
import Scene
import Ui

Label {
    width: parent.width
    topPadding: Style.pad + 2
    bottomPadding: Style.gap
    color: Skin.textMuted
    font { pixelSize: Style.caption; weight: Font.DemiBold }
}
