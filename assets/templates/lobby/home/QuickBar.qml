import QtQuick
import Scene
import Ui

SceneObject {
    id: bar

    // Set by the component.
    property int count: 0
    // True for a bar of one line, on pages that need the room for games.
    property bool slim: false
    // A button with a second figure gets more of the width.
    readonly property real shares: {
        let sum = 0;
        for (let i = 0; i < row.children.length; ++i)
            if (row.children[i].visible && row.children[i].share) sum += row.children[i].share;
        return Math.max(1, sum);
    }

    component: "LobbyQuickBar"
    visible: count > 0
    implicitHeight: row.height

    Row { id: row; objectName: "UnitRoot"; spacing: 10 }

    Template {
        objectName: "UnitTemplate"

        SceneObject {
            id: unit

            // The key of the button's name. Empty if the button is a picture of the site's own.
            property string key: ""
            property string name: ""
            property var tips: []

            readonly property var picture: cover.hasPicture ? cover : gif.children[0]

            readonly property real share: tips.length > 1 && !bar.slim ? 1.3 : 1

            component: "LobbyQuickBarButtonUnit"
            width: Math.floor((bar.width - (bar.count - 1) * row.spacing) * share / bar.shares)
            height: key === "" && picture.hasPicture ? Math.round(width * picture.implicitHeight / picture.implicitWidth) : bar.slim ? 64 : 104

            ButtonItem {
                objectName: "QuickButton"
                anchors.fill: parent
                scale: pressed ? 0.96 : 1

                JewelCard {
                    id: card
                    readonly property real inset: bar.slim ? 46 : 10
                    y: 8
                    width: parent.width
                    height: parent.height - y
                    visible: unit.key !== ""
                    glossy: !bar.slim
                    turn: ({ vip: 0.12, vip_wheel: 0.88 })[unit.key] ?? 0

                    // The picture of the prize stands out above its card.
                    Art {
                        x: bar.slim ? 3 : parent.width - width - 2
                        y: bar.slim ? 4 : -9
                        size: bar.slim ? 42 : 56
                        name: ({ vip: "crown", vip_wheel: "chest_due" })[unit.key] ?? "friends"
                    }
                    FitLabel {
                        x: card.inset
                        y: bar.slim ? unit.tips.length > 0 ? 6 : 17 : unit.tips.length > 1 ? 26 : 42
                        width: parent.width - x - 6
                        height: 22
                        text: unit.name
                        color: Skin.onHero
                        font.pixelSize: Style.body
                        font.weight: Font.Bold
                    }
                    Column {
                        id: figures
                        x: card.inset
                        anchors.bottom: parent.bottom
                        anchors.bottomMargin: 8
                        width: parent.width - x - 6

                        Repeater {
                            model: bar.slim ? unit.tips.slice(0, 1) : unit.tips

                            FitLabel {
                                width: figures.width
                                height: index > 0 ? 16 : 22
                                text: modelData
                                color: Skin.gold
                                font.pixelSize: index > 0 ? Style.tiny : bar.slim ? Style.body : Style.heading
                                font.weight: index > 0 ? Font.DemiBold : Font.Black
                            }
                        }
                        Icon { visible: unit.tips.length === 0 && !bar.slim; name: "arrow_circle_right"; size: 20; color: Skin.gold }
                    }
                }
                RemotePicture { id: cover; objectName: "CustomCover"; anchors.fill: parent; radius: Style.radius }
                GifPicture { id: gif; objectName: "GifIcon"; anchors.fill: parent }
            }
        }
    }
}
