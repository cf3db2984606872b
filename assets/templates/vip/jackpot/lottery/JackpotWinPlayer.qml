import QtQuick
import Scene
import Ui

SceneObject {
    id: ticker
    property var lines: []
    property int turn: 0
    // True while the line moves on. When it is back at rest, it shows the next winner.
    readonly property bool moves: step.phase > 0

    component: "JackpotWinPlayer"
    visible: lines.length > 0
    height: 22
    clip: true
    onMovesChanged: if (!moves) ++turn

    Pulse { id: step; seconds: 0.4; pause: 3 }
    Repeater {
        model: ticker.lines.length > 0 ? 2 : 0
        Label {
            property string lookExempt: "cut"
            y: (index - step.phase) * ticker.height
            width: ticker.width
            height: ticker.height
            visible: index === 0 || ticker.moves
            text: ticker.lines[(ticker.turn + index) % ticker.lines.length] ?? ""
            horizontalAlignment: Text.AlignHCenter
            color: Skin.textMuted
            font.pixelSize: Style.caption
        }
    }
}
