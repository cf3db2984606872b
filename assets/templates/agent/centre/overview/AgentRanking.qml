import QtQuick
import Scene
import Ui
import ".."

// The first three on a podium, the others in rows. Each place is a {rank, name, icon, amount}.
Column {
    id: ranking
    property var places: []

    HeroCard {
        id: podium
        width: parent.width
        height: 188
        radius: Style.radius

        Repeater {
            model: ranking.places.slice(0, 3)
            Item {
                id: place
                objectName: "AgentRankPlayer"
                readonly property color metal: [Skin.gold, "#d5dde8", "#f0b183"][index]
                x: 6 + width * [1, 0, 2][index]
                y: [8, 34, 44][index]
                width: (podium.width - 12) / 3
                height: podium.height - y - 1

                Rectangle { anchors.centerIn: face; width: face.width + 6; height: width; radius: width / 2; color: place.metal }
                AgentRankAvatar { id: face; anchors.horizontalCenter: parent.horizontalCenter; y: index === 0 ? 26 : 14; width: index === 0 ? 58 : 48; url: modelData.icon }
                Art { anchors.horizontalCenter: parent.horizontalCenter; y: -2; visible: index === 0; name: "crown"; size: 34 }
                Label { id: name; y: face.y + face.height + 6; width: parent.width; height: 18; text: modelData.name; color: Skin.onHero; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Style.caption }
                AgentAmount { id: amount; x: 2; y: name.y + 18; width: parent.width - 4; height: 20; text: modelData.amount; color: Skin.gold; horizontalAlignment: Text.AlignHCenter; font.pixelSize: Style.body }
                Rectangle {
                    x: 4
                    y: amount.y + 24
                    width: parent.width - 8
                    height: parent.height - y
                    gradient: Gradient {
                        GradientStop { position: 0; color: Qt.alpha(place.metal, 0.22) }
                        GradientStop { position: 1; color: Qt.alpha(place.metal, 0.02) }
                    }
                    Rectangle { width: parent.width; height: 2; color: place.metal }
                    Label { anchors.centerIn: parent; text: modelData.rank; color: place.metal; font { pixelSize: Style.title; weight: Font.Black } }
                }
            }
        }
    }
    Repeater {
        model: ranking.places.slice(3)
        Item {
            objectName: "AgentRankPlayer"
            width: ranking.width
            height: 48

            Rectangle { width: parent.width; height: 1; visible: index > 0; color: Skin.line }
            Label { width: 26; height: parent.height; text: modelData.rank; color: Skin.textMuted; horizontalAlignment: Text.AlignHCenter; font.weight: Font.Bold }
            AgentRankAvatar { x: 34; y: 8; width: 32; url: modelData.icon }
            Label { x: 76; width: sum.x - x - Style.gap; height: parent.height; text: modelData.name }
            AgentAmount { id: sum; x: parent.width - width; width: parent.width * 0.38; height: parent.height; text: modelData.amount; horizontalAlignment: Text.AlignRight; font.pixelSize: Style.body }
        }
    }
}
