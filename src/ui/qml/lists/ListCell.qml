import QtQuick
import Scene
import Ui

// The root of a row's template. Give it its size as implicitHeight (implicitWidth in a horizontal list).
SceneObject {
    id: listCell
    // The whole cell takes taps, and the list raises RowTapped.
    property bool autoTriggerZone: false
    property bool card: false
    readonly property alias pressed: zone.pressed

    component: "ScrollerCellViewEX"

    Rectangle {
        anchors.fill: parent
        visible: listCell.card || zone.pressed
        radius: Style.radius
        color: zone.pressed ? Skin.surfaceRaised : Skin.surface
        border.width: listCell.card ? 1 : 0
        border.color: Skin.line
    }
    ButtonItem {
        id: zone
        objectName: "TriggerZone"
        anchors.fill: parent
        visible: listCell.autoTriggerZone
    }
}
