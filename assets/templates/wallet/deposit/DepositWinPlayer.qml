import QtQuick
import Scene
import Ui

SceneObject {
    id: ticker
    component: "DepositWinPlayer"
    property var lines: []
    property int turn: 0

    visible: lines.length > 0
    width: parent.width
    height: 24
    clip: true

    Row {
        id: pair
        Repeater {
            model: Math.min(2, ticker.lines.length)
            Label {
                width: ticker.width
                height: ticker.height
                horizontalAlignment: Text.AlignHCenter
                text: ticker.lines[(ticker.turn + index) % ticker.lines.length] ?? ""
                color: Skin.textMuted
                font.pixelSize: Style.caption
            }
        }
    }
    Timer { interval: 4000; repeat: true; running: ticker.visible && ticker.lines.length > 1; onTriggered: slide.start() }
    SequentialAnimation {
        id: slide
        NumberAnimation { target: pair; property: "x"; to: -ticker.width; duration: 2 * Style.smooth; easing.type: Easing.InOutCubic }
        ScriptAction { script: { ++ticker.turn; pair.x = 0 } }  // qmllint disable
    }
}
