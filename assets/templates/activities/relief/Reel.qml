import QtQuick
import Scene
import Ui

SceneObject {
    id: reel
    objectName: "Reel"
    property var faces: []
    property real position: 0
    property bool spinning: false
    readonly property real faceHeight: 52
    readonly property color paper: Qt.tint("white", Qt.alpha(Skin.gold, 0.18))

    component: "InfiniteSlotMachine"

    Rectangle { anchors.fill: parent; radius: Style.radiusSmall; color: reel.paper }
    Item {
        anchors.fill: parent
        clip: true
        Repeater {
            model: 4
            FitLabel {
                // The number of the face. Faces come from above, and narrow towards the drum's edges.
                readonly property int number: Math.floor(reel.position) + index - 1
                readonly property real away: reel.position - number
                property string lookExempt: "cut"
                objectName: Math.abs(away) < 0.5 ? "RewardText" : ""
                x: 3
                y: (reel.height - height) / 2 + away * reel.faceHeight
                width: reel.width - 6
                height: reel.faceHeight
                text: reel.faces.length > 0 ? reel.faces[(number + reel.faces.length) % reel.faces.length] : "?"
                horizontalAlignment: Text.AlignHCenter
                color: Skin.onGold
                font { pixelSize: Style.display - 2; weight: Font.Black }
                scale: 1 - 0.28 * Math.min(1.5, Math.abs(away))
                transform: Scale { origin.y: reel.faceHeight / 2; yScale: reel.spinning ? 1.35 : 1 }
            }
        }
    }
    Rectangle {
        anchors.fill: parent
        radius: Style.radiusSmall
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(Skin.heroDeep, 0.6) }
            GradientStop { position: 0.3; color: Qt.alpha(Skin.heroDeep, 0) }
            GradientStop { position: 0.7; color: Qt.alpha(Skin.heroDeep, 0) }
            GradientStop { position: 1; color: Qt.alpha(Skin.heroDeep, 0.6) }
        }
    }
}
