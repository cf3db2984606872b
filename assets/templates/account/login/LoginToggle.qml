import QtQuick
import Scene
import Ui

// A box to tick, and beside it what that means. Code sets "checked".
ButtonItem {
    id: toggle
    property alias checked: mark.checked
    property alias textKey: label.textKey
    property alias textName: label.objectName

    width: parent.width
    height: Math.max(44, label.height + 4)

    CheckMark { id: mark; x: 2; anchors.verticalCenter: parent.verticalCenter; scale: toggle.pressed ? 0.9 : 1 }
    LinkLabel {
        id: label
        x: 34
        width: parent.width - x
        anchors.verticalCenter: parent.verticalCenter
        font.pixelSize: Style.caption
    }
}
