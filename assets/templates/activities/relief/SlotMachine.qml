import QtQuick
import Scene
import Ui

// The golden cabinet: three reels between running lights, and a lever.
Item {
    id: machine
    property string phase: "idle"

    height: 184

    Pulse { id: lights; seconds: machine.phase === "idle" ? 1.5 : 0.4 }
    ButtonItem {
        id: lever
        objectName: "DrawBtn2"
        property real pull: pressed || machine.phase === "spinning" ? 1 : 0
        anchors.right: parent.right
        anchors.rightMargin: -10
        width: 44
        height: parent.height
        Behavior on pull { NumberAnimation { duration: 2 * Style.smooth; easing.type: Easing.OutBack } }

        Rectangle { x: 4; y: parent.height / 2 - 18; width: 22; height: 36; radius: 6; color: Skin.goldDeep }
        Rectangle { x: 19; y: Math.min(knob.y + 12, parent.height / 2); width: 6; height: Math.abs(parent.height / 2 - knob.y - 12); radius: 3; color: Skin.gold }
        Rectangle {
            id: knob
            x: 10
            y: 14 + 124 * lever.pull
            width: 24
            height: 24
            radius: 12
            gradient: Gradient {
                GradientStop { position: 0; color: Qt.lighter(Skin.danger, 1.25) }
                GradientStop { position: 1; color: Qt.darker(Skin.danger, 1.4) }
            }
        }
    }
    Rectangle {
        id: cabinet
        width: parent.width - 26
        height: parent.height
        radius: Style.radiusLarge
        gradient: Gradient {
            GradientStop { position: 0; color: Skin.gold }
            GradientStop { position: 1; color: Skin.goldDeep }
        }

        Repeater {
            model: 18
            Rectangle {
                readonly property bool lit: machine.phase === "won" ? lights.phase < 0.5 : (index + Math.floor(lights.phase * 3)) % 3 === 0
                x: 20 + (cabinet.width - 40 - width) * (index < 9 ? index : 17 - index) / 8
                y: index < 9 ? 6 : cabinet.height - 6 - height
                width: 9
                height: 9
                radius: 4.5
                color: lit ? "white" : Qt.darker(Skin.goldDeep, 1.35)
            }
        }
        Rectangle {
            id: glass
            anchors { fill: parent; margins: 8; topMargin: 21; bottomMargin: 21 }
            readonly property real reelWidth: (width - 20) / 3
            radius: Style.radiusSmall + 4
            color: Skin.heroDeep

            Row {
                x: 5
                y: 5
                spacing: 5
                Reel { width: glass.reelWidth; height: glass.height - 10 }
                Reel { width: glass.reelWidth; height: glass.height - 10 }
                Reel { width: glass.reelWidth; height: glass.height - 10 }
            }
            Rectangle {
                anchors.centerIn: parent
                width: parent.width + 4
                height: 50
                radius: Style.radiusSmall
                color: "transparent"
                border { width: machine.phase === "won" ? 4 : 2; color: machine.phase === "won" && lights.phase < 0.5 ? Skin.gold : Skin.danger }
            }
        }
    }
}
