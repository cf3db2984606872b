import QtQuick
import Scene
import Ui
import "../../kit"

SceneObject {
    id: popup
    property string phase: "idle"

    component: "PopupReliefRecharge"
    anchors.fill: parent
    shield: true

    Rectangle { anchors.fill: parent; color: Skin.overlay; NumberAnimation on opacity { from: 0; to: 1; duration: Style.smooth } }
    SafeArea { id: safe }
    Rays { x: card.x + (card.width - width) / 2; y: card.y - height / 2; size: 260 }
    Burst { x: popup.width / 2; y: card.y + card.height / 3; visible: popup.phase === "won"; reach: 300 }
    HeroCard {
        id: card
        anchors { centerIn: safe; verticalCenterOffset: 20 }
        width: Math.min(popup.width - 2 * Style.pad, 380)
        height: body.y + body.height + (toggle.visible ? 0 : Style.gap) + Style.gap
        border.color: Qt.alpha(Skin.gold, 0.6)
        NumberAnimation on scale { from: 0.7; to: 1; duration: 2 * Style.smooth; easing.type: Easing.OutBack }

        Art { anchors.horizontalCenter: parent.horizontalCenter; y: -54; name: "coins"; size: 100 }
        IconButton { objectName: "CloseButton"; anchors.right: parent.right; visible: popup.phase === "idle"; icon: "close"; color: Skin.onHeroMuted }
        Column {
            id: body
            x: Style.pad
            y: 50
            width: parent.width - 2 * Style.pad
            spacing: 12

            Column {
                objectName: "originTextObj"
                width: parent.width
                HeroParagraph { objectName: "TitleText"; textKey: "ReliefRechargeTitle"; color: Skin.gold; lineHeight: 1; font { pixelSize: Style.title + 2; weight: Font.Black } }
            }
            WebPage { width: parent.width; visible: false }
            SlotMachine { z: 1; width: parent.width; phase: popup.phase }
            HeroParagraph { textKey: "ReliefRechargeHint" }
            Column {
                width: parent.width
                spacing: 4
                Button { objectName: "DrawBtn1"; width: parent.width; height: 52; kind: "gold"; busy: popup.phase !== "idle"; icon: "casino"; textKey: "ReliefRechargeDraw"; Shine {} }
                HideTodayToggle { id: toggle; ink: Skin.onHeroMuted }
            }
        }
    }
}
