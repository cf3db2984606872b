import QtQuick
import Scene
import Ui

// A popup that hands something over: a golden title on the rich card, and what lies in it below.
SceneObject {
    id: popup
    property alias titleKey: title.textKey
    property bool celebrates: true
    property bool bursts: celebrates
    default property alias content: body.data
    // The height that is left for a list above a row of buttons.
    readonly property real listRoom: safe.height - 2 * Style.margin - body.y - Style.touch - Style.pad - Style.margin

    anchors.fill: parent
    shield: true

    Rectangle {
        anchors.fill: parent
        color: Skin.overlay
        NumberAnimation on opacity { from: 0; to: 1; duration: Style.smooth }
    }
    SafeArea { id: safe }
    // The burst comes from behind the card, so that it covers no figure.
    Burst { x: popup.width / 2; y: card.y + card.height / 3; visible: popup.bursts; reach: 300 }
    HeroCard {
        id: card
        anchors.centerIn: safe
        width: Math.min(popup.width - 2 * Style.margin, 380)
        height: body.y + body.height + Style.margin
        border.color: Qt.alpha(Skin.gold, 0.6)
        NumberAnimation on scale { from: 0.7; to: 1; duration: 2 * Style.smooth; easing.type: Easing.OutBack }

        Column {
            id: body
            x: Style.margin
            y: title.y + title.height + Style.gap
            width: parent.width - 2 * Style.margin
            spacing: Style.pad
        }
        Label {
            id: title
            objectName: "RewardTitle"
            x: Style.touch
            y: Style.margin
            width: parent.width - 2 * Style.touch
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            color: popup.celebrates ? Skin.gold : Skin.onHero
            font.pixelSize: Style.title + 2
            font.weight: Font.Black
        }
        IconButton { objectName: "CloseButton"; anchors.right: parent.right; y: 2; icon: "close"; color: Skin.onHeroMuted }
    }
}
