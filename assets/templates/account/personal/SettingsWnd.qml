import QtQuick
import Scene
import Ui

WindowFrame {
    component: "SettingsWnd"
    titleKey: "SettingsWndTitle"

    Column {
        objectName: "ContentRect"
        anchors.horizontalCenter: parent.horizontalCenter
        y: Style.pad
        width: Math.min(parent.width - 2 * Style.pad, Style.pageWidth)
        spacing: 12
    }
    Template {
        objectName: "UnitTemplate"
        SceneObject {
            id: unit
            component: "SettingUnit"
            property alias icon: icon.name
            property bool open: true
            // False at first, so that the toggle shows its stored state at once. Only a tap lets the knob
            // move.
            property bool moves: false
            width: parent ? parent.width : 0
            height: 76

            Card { anchors.fill: parent; radius: Style.radiusLarge }
            Rectangle {
                x: Style.pad
                anchors.verticalCenter: parent.verticalCenter
                width: 44
                height: 44
                radius: Style.radius
                color: unit.open ? Skin.accentSoft : Skin.surfaceRaised
                Icon { id: icon; anchors.centerIn: parent; color: unit.open ? Skin.accent : Skin.textMuted }
            }
            Label { objectName: "SettingTitle"; x: 74; width: track.x - x - Style.gap; height: parent.height; font.pixelSize: Style.heading }
            Rectangle {
                id: track
                anchors { right: parent.right; rightMargin: Style.pad; verticalCenter: parent.verticalCenter }
                width: 54
                height: 32
                radius: 16
                color: unit.open ? Skin.accent : Skin.line
                Behavior on color { enabled: unit.moves; ColorAnimation { duration: 100 } }
                Rectangle {
                    x: unit.open ? parent.width - width - 4 : 4
                    y: 4
                    width: 24
                    height: 24
                    radius: 12
                    color: unit.open ? Skin.onAccent : Skin.textMuted
                    Behavior on x { enabled: unit.moves; NumberAnimation { duration: 100 } }
                }
            }
            ButtonItem { objectName: "SwitchBtn"; anchors.fill: parent; onPressedChanged: unit.moves = true }
        }
    }
}
