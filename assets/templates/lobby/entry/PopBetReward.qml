import QtQuick
import Scene
import Ui

// A notice that drops in below the top bar. The lobby around it stays in use.
SceneObject {
    id: popup
    component: "PopBetReward"
    property bool shown: false

    anchors.fill: parent

    SafeArea { id: safe }
    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: safe.y + Style.barHeight + (popup.shown ? Style.gap : -Style.pad)
        width: Math.min(parent.width - 2 * Style.pad, 420)
        height: Math.max(88, words.height + 2 * Style.pad)
        radius: Style.radiusLarge
        border.width: 1.5
        border.color: Skin.gold
        gradient: Gradient {
            GradientStop { position: 0; color: Skin.hero }
            GradientStop { position: 1; color: Skin.heroDeep }
        }
        opacity: popup.shown ? 1 : 0
        visible: opacity > 0
        Behavior on opacity { NumberAnimation { duration: 300 } }
        Behavior on y { NumberAnimation { duration: 300; easing.type: Easing.OutBack } }

        Art { id: art; x: Style.gap + 4; anchors.verticalCenter: parent.verticalCenter; name: "coins"; size: 68 }
        Label {
            id: words
            objectName: "ContentText"
            x: art.x + art.width + Style.gap + 4
            width: parent.width - x - Style.pad
            anchors.verticalCenter: parent.verticalCenter
            wrapMode: Text.Wrap
            lineHeight: 1.2
            color: Skin.onHero
            font.weight: Font.DemiBold
        }
    }
}
