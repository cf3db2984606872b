import QtQuick
import Scene
import Ui

// The look of an entry or a header of an ExpandMenu; set `component` to the unit that fills its parts
// "IconImage" and "NameText". With `tappable` it has a "UnitButton"; a header leaves its taps to the group.
SceneObject {
    id: row
    property alias icon: sign.name
    property alias label: name
    property alias tappable: button.enabled

    width: parent ? parent.width : 0
    height: Math.max(52, name.implicitHeight + 2 * 14)

    ButtonItem {
        id: button
        objectName: "UnitButton"
        anchors.fill: parent
        enabled: false
        Rectangle { anchors.fill: parent; radius: Style.radius; color: Skin.text; opacity: button.pressed ? 0.08 : 0 }
    }
    Icon {
        id: sign
        objectName: "IconImage"
        x: Style.pad
        anchors.verticalCenter: parent.verticalCenter
        size: 22
        color: Skin.accent
    }
    Label {
        id: name
        objectName: "NameText"
        x: sign.name === "" ? Style.pad : sign.x + sign.width + 12
        width: row.width - x - Style.pad - (row.parent && row.parent.arrowRoom || 0)  // qmllint disable
        anchors.verticalCenter: parent.verticalCenter
        wrapMode: Text.Wrap
    }
}
