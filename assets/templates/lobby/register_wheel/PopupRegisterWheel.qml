import QtQuick
import Scene
import Ui
import "../../kit"
import "../../kit/wheel"

SceneObject {
    id: popup
    component: "PopupRegisterWheel"
    property bool drawing: false
    anchors.fill: parent
    shield: true

    Rectangle {
        anchors.fill: parent
        color: Skin.overlay
        NumberAnimation on opacity { from: 0; to: 1; duration: Style.smooth }
    }
    SafeArea { id: safe }
    HeroCard {
        id: card
        anchors.centerIn: safe
        width: Math.min(popup.width - 2 * 12, 460)
        height: foot.y + foot.height + Style.margin
        border.color: Qt.alpha(Skin.gold, 0.6)
        NumberAnimation on scale { from: 0.7; to: 1; duration: 2 * Style.smooth; easing.type: Easing.OutBack }

        Item {
            anchors { fill: parent; margins: 1 }
            clip: true
            Rays { x: (parent.width - size) / 2; y: wheel.y + (wheel.size - size) / 2; size: 1.36 * wheel.size; turns: false }
        }
        Label {
            id: title
            objectName: "TitleText"
            x: Style.touch
            y: Style.margin
            width: parent.width - 2 * x
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            maximumLineCount: 4
            elide: Text.ElideRight
            color: Skin.gold
            style: Text.Raised
            styleColor: Skin.shadow
            font { pixelSize: Style.title; weight: Font.Black }
        }
        IconButton { objectName: "CloseButton"; anchors.right: parent.right; y: 2; icon: "close"; color: Skin.onHeroMuted }
        Roulette {
            id: wheel
            objectName: "Wheel"
            anchors.horizontalCenter: parent.horizontalCenter
            y: title.y + title.height + 24
            size: Math.max(200, Math.min(card.width - Style.margin, safe.height - y - foot.height - 60))
            tier: 1
        }
        Column {
            id: foot
            x: Style.margin
            y: wheel.y + wheel.size + Style.pad
            width: parent.width - 2 * x
            spacing: 12

            HeroParagraph {
                objectName: "RegisterWheelContentText"
                height: Math.max(implicitHeight, 24)
                visible: !subtitle.visible
                color: Skin.onHero
                font { pixelSize: Style.body; weight: Font.DemiBold }
            }
            WebPage { id: subtitle; width: parent.width; height: 76; visible: false }
            Button {
                objectName: "DrawBtn"
                width: parent.width
                height: 52
                kind: "gold"
                busy: popup.drawing
                textKey: "RegisterWheelSpin"
                RegisterWheelAnim { x: 10; anchors.verticalCenter: parent.verticalCenter; visible: !popup.drawing }
            }
        }
    }
}
