import QtQuick
import Scene
import Ui

ButtonItem {
    property string opens
    objectName: "Tile"
    scale: pressed ? 0.96 : 1
    Behavior on scale { NumberAnimation { duration: Style.quick } }
}
