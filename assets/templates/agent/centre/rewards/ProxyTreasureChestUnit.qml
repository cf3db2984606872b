import QtQuick
import Scene
import Ui
import ".."

SceneObject {
    id: unit
    component: "ProxyTreasureChestUnit"
    property bool received: false
    property bool due: false

    implicitWidth: 72
    implicitHeight: 108

    ButtonItem {
        objectName: "ClickBox"
        anchors.fill: parent
        scale: pressed && unit.due ? 0.94 : 1

        Rectangle {
            anchors.fill: parent
            radius: Style.radius
            color: unit.due ? Skin.accentSoft : Skin.surfaceRaised
            border { width: unit.due ? 2 : 0; color: Skin.goldDeep }
        }
        Art {
            objectName: "TreasureChest"
            anchors.horizontalCenter: parent.horizontalCenter
            y: 4
            size: 58
            name: unit.received ? "chest_open" : unit.due ? "chest_due" : "chest"
            rotation: unit.due ? 9 * Math.sin(swing.phase * 4 * Math.PI) * (1 - swing.phase) : 0
            Pulse { id: swing; seconds: 1; visible: unit.due }
            RandomPause { animator: swing; visible: unit.due }
        }
        AgentAmount { objectName: "ClaimedText"; x: 3; y: 62; width: parent.width - 6; height: 20; visible: !unit.received; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Style.body }
        AgentAmount { objectName: "UnclaimedText"; x: 3; y: 62; width: parent.width - 6; height: 20; visible: unit.received; color: Skin.textMuted; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Style.body }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 84
            spacing: 2
            Icon { name: unit.received ? "check" : "person"; size: 14; height: 18; color: unit.received ? Skin.success : Skin.textMuted }
            Label { objectName: "NumberText"; height: 18; color: Skin.textMuted; font.pixelSize: Style.caption }
        }
    }
}
