import QtQuick
import Scene
import Ui

SceneObject {
    id: chest
    component: "VIPClubChestsUnit"
    property string art: "gift"
    property bool opening: false
    // True for a chest that has its row to itself. Its words then stand beside it.
    readonly property bool wide: width > 280
    height: wide ? 136 : words.y + words.height + 8

    Card {
        anchors.fill: parent
        border.color: Qt.alpha(Skin.goldDeep, 0.6)
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.tint(Skin.surface, Qt.alpha(Skin.gold, 0.26)) }
            GradientStop { position: 0.55; color: Skin.surface }
        }
    }
    Rays { anchors.centerIn: box; size: box.size * 1.2 }
    Art {
        id: box
        x: chest.wide ? Style.pad : (chest.width - size) / 2
        y: chest.wide ? 12 : 8
        name: chest.opening ? "chest_open" : "chest_due"
        size: chest.wide ? 112 : 84
        transformOrigin: Item.Bottom
        rotation: 5 * Math.sin(rattle.phase * 6 * Math.PI) * Math.sin(rattle.phase * Math.PI)
        Pulse { id: rattle; seconds: 0.6; pause: 2.8 }
        RandomPause { animator: rattle }
    }
    Art { anchors { right: box.right; bottom: box.bottom; rightMargin: -6 } name: chest.art; size: box.size * 0.42 }
    Column {
        id: words
        x: chest.wide ? box.x + box.width + Style.margin : 8
        y: chest.wide ? 8 : box.y + box.height
        width: chest.width - x - (chest.wide ? Style.pad : 8)

        FitLabel {
            objectName: "RewardText"
            width: parent.width
            height: chest.wide ? 44 : 30
            color: Skin.money
            font { pixelSize: chest.wide ? Style.display : Style.title; weight: Font.Bold }
            horizontalAlignment: Text.AlignHCenter
        }
        Label {
            objectName: "VIPBoXTip"
            width: parent.width
            height: chest.wide ? 26 : 38
            bottomPadding: 4
            color: Skin.textMuted
            font.pixelSize: Style.caption
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignTop
            wrapMode: Text.WordWrap
            fontSizeMode: Text.Fit
            minimumPixelSize: Style.least
        }
        Button { objectName: "ReceiveBtn"; width: parent.width; height: 44; kind: "gold"; textKey: "VIPClubOpenChest"; Shine {} }
    }
}
