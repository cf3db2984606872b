import QtQuick
import Scene
import Ui
import "../../kit"

SceneObject {
    id: popup
    component: "PopRecommendRoulettePage"
    property bool ready: false
    anchors.fill: parent
    shield: true

    ButtonItem {
        objectName: "BackgroundButton"
        anchors.fill: parent
        Rectangle {
            anchors.fill: parent
            color: Skin.overlay
            NumberAnimation on opacity { from: 0; to: 1; duration: Style.smooth }
        }
    }
    SafeArea { id: safe }
    HeroCard {
        readonly property real footHeight: toggle.visible ? toggle.height + 4 : Style.gap
        id: card
        anchors.centerIn: safe
        width: Math.min(popup.width - 2 * 12, 460)
        height: page.height + footHeight
        visible: popup.ready
        scale: popup.ready ? 1 : 0.7
        border.color: Qt.alpha(Skin.gold, 0.6)
        Behavior on scale { NumberAnimation { duration: 2 * Style.smooth; easing.type: Easing.OutBack } }

        SceneObject { anchors.fill: parent; shield: true }
        ScrollView {
            id: page
            y: 1
            width: parent.width
            height: Math.min(host.height, host.room)
            Item {
                id: host
                objectName: "RouletteHost"
                readonly property real room: safe.height - 2 * 12 - card.footHeight
                width: parent.width
                height: childrenRect.height
            }
        }
        Rectangle { x: Style.pad; y: page.height; width: parent.width - 2 * x; height: 1; visible: toggle.visible; color: Qt.alpha(Skin.gold, 0.25) }
        HideTodayToggle { id: toggle; y: page.height + 2; ink: Skin.onHeroMuted }
        IconButton { objectName: "CloseButton"; anchors.right: parent.right; y: 2; icon: "close"; color: Skin.onHeroMuted }
    }
}
