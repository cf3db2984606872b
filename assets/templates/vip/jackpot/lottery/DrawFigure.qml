import QtQuick
import Scene
import Ui

Column {
    property alias title: caption.text
    property alias titleKey: caption.textKey
    property alias figure: value.text

    width: (parent.width - parent.columnSpacing) / 2  // qmllint disable

    FitLabel { id: caption; width: parent.width; height: 18; color: Skin.textMuted; font.pixelSize: Style.caption - 1 }
    FitLabel { id: value; width: parent.width; height: 20; font.weight: Font.Bold }
}
