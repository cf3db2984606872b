import QtQuick
import Scene
import Ui
import "../club"

SceneObject {
    id: popup
    component: "PopupVIPUpLevel"
    property bool drawn: false
    property var rewards: []
    anchors.fill: parent
    shield: drawn

    SafeArea { id: safe }
    Item {
        anchors.fill: parent
        visible: popup.drawn
        opacity: visible ? 1 : 0
        Behavior on opacity { NumberAnimation { duration: Style.smooth } }

        ButtonItem { objectName: "BackgroundButton"; anchors.fill: parent; Rectangle { anchors.fill: parent; color: Skin.overlay } }
        HeroCard {
            id: card
            anchors.horizontalCenter: parent.horizontalCenter
            y: safe.y + (safe.height - height + promotion.size / 2) / 2
            width: Math.min(popup.width - 2 * Style.margin, 360)
            height: body.y + body.height + Style.margin
            border { width: 2; color: Qt.alpha(Skin.gold, 0.75) }

            SceneObject { anchors.fill: parent; shield: true }
            VIPPromotionAnimation { id: promotion; anchors.horizontalCenter: parent.horizontalCenter; y: -size / 2; size: safe.height < 700 ? 150 : 200 }
            IconButton { objectName: "CloseButton"; anchors.right: parent.right; icon: "close"; color: Skin.onHeroMuted }
            Column {
                id: body
                x: Style.margin
                y: promotion.size / 2 + 4
                width: parent.width - 2 * Style.margin
                spacing: 12

                Label { objectName: "GradeText"; width: parent.width; height: 52; visible: text !== ""; horizontalAlignment: Text.AlignHCenter; color: Skin.gold; font { pixelSize: 46; weight: Font.Black; italic: true } }
                Paragraph { objectName: "VIPUpLevelText"; horizontalAlignment: Text.AlignHCenter; color: Skin.onHero; font { pixelSize: Style.heading; weight: Font.DemiBold } }
                Rectangle {
                    width: parent.width
                    height: rows.height + 12
                    visible: popup.rewards.length > 0
                    radius: Style.radius
                    color: Skin.heroDeep
                    border.color: Qt.alpha(Skin.gold, 0.25)
                    Column {
                        id: rows
                        x: 12
                        y: 6
                        width: parent.width - 24
                        Repeater { model: popup.rewards; VIPPrivilegeRow { height: 46; titleColor: Skin.onHeroMuted; valueColor: Skin.gold; valueSize: Style.title } }
                    }
                }
                Button { objectName: "ConfirmBtn"; width: parent.width; kind: "gold"; textKey: "VIPUpLevelConfirm"; Shine {} }
            }
        }
    }
}
