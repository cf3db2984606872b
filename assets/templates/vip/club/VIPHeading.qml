import QtQuick
import Scene
import Ui

// The title of a block; what lies in it stands at its right end.
Item {
    property alias textKey: title.textKey
    default property alias content: end.data
    width: parent.width
    height: 32

    Rectangle { anchors.verticalCenter: parent.verticalCenter; width: 4; height: 18; radius: 2; color: Skin.money }
    Label { id: title; x: 12; width: end.x - x; height: parent.height; font { pixelSize: Style.heading; weight: Font.Bold } }
    Row { id: end; anchors { right: parent.right; verticalCenter: parent.verticalCenter } }
}
