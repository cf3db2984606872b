import QtQuick
import Scene
import Ui

JackpotReel {
    id: reel
    readonly property real between: place - Math.floor(place)

    clip: between > 0
    Rectangle {
        anchors.fill: parent
        radius: width / 5
        gradient: Gradient {
            GradientStop { position: 0; color: Skin.goldDeep }
            GradientStop { position: 0.3; color: Skin.gold }
            GradientStop { position: 0.48; color: Qt.lighter(Skin.gold, 1.25) }
            GradientStop { position: 0.7; color: Skin.gold }
            GradientStop { position: 1; color: Skin.goldDeep }
        }
    }

    Repeater {
        model: 2
        Label {
            // the figure runs through the shade at the edges
            property string lookExempt: reel.between > 0 ? "cut contrast" : "cut"
            y: (index - reel.between) * reel.height
            width: reel.width
            height: reel.height
            visible: index === 0 || reel.between > 0
            text: (Math.floor(reel.place) + index) % 10
            horizontalAlignment: Text.AlignHCenter
            elide: Text.ElideNone
            color: Skin.onGold
            font.pixelSize: Math.max(1, Math.round(reel.height * 0.76))
            font.weight: Font.Black
        }
    }
}
