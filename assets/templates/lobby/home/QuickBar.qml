import QtQuick
import Scene
import Ui

SceneObject {
    id: bar

    // Set by the component.
    property int count: 0

    component: "LobbyQuickBar"
    visible: count > 0
    implicitHeight: row.height

    Row { id: row; objectName: "UnitRoot"; spacing: 10 }

    Template {
        objectName: "UnitTemplate"

        SceneObject {
            id: unit

            // Empty for a button that is the site's own picture.
            property string key: ""
            property string name: ""
            property var tips: []

            readonly property Item picture: cover.hasPicture ? cover : gif.children[0]
            // Each built-in button has a hue of its own, a step further round from the skin's.
            readonly property real hue: (Skin.hero.hslHue + (({ vip: 0.1, vip_wheel: 0.9 })[key] ?? 0)) % 1

            // A second figure runs on below the picture.
            readonly property bool tight: tips.length > 1 && width < 170

            component: "LobbyQuickBarButtonUnit"
            width: Math.floor((bar.width - (bar.count - 1) * row.spacing) / Math.max(1, bar.count))
            height: key === "" && picture.hasPicture ? Math.round(width * picture.implicitHeight / picture.implicitWidth) : 72

            ButtonItem {
                objectName: "QuickButton"
                anchors.fill: parent
                scale: pressed ? 0.96 : 1

                HeroCard {
                    anchors.fill: parent
                    visible: unit.key !== ""
                    radius: Style.radius
                    gradient: Gradient {
                        GradientStop { position: 0; color: Qt.hsla(unit.hue, 0.62, 0.27, 1) }
                        GradientStop { position: 1; color: Qt.hsla(unit.hue, 0.7, 0.14, 1) }
                    }

                    Art {
                        id: art
                        x: parent.width - width - 4
                        y: parent.height - height - (unit.tight ? 18 : 3)
                        size: unit.tight ? 30 : 42
                        name: ({ vip: "crown", vip_wheel: "chest" })[unit.key] ?? "friends"
                    }
                    Label {
                        x: 10
                        y: 6
                        width: parent.width - 16
                        height: 22
                        text: unit.name
                        color: Skin.onHero
                        font.pixelSize: Style.caption
                        font.weight: Font.Bold
                        fontSizeMode: Text.HorizontalFit
                        minimumPixelSize: Style.tiny - 1
                    }
                    Column {
                        x: 10
                        y: 48 - height / 2

                        Repeater {
                            model: unit.tips

                            Label {
                                width: unit.tight && index > 0 ? unit.width - 16 : art.x - 8
                                height: 18
                                text: modelData
                                color: Skin.gold
                                font.pixelSize: index > 0 ? Style.tiny : Style.caption
                                font.weight: Font.Bold
                                fontSizeMode: Text.HorizontalFit
                                minimumPixelSize: 7
                            }
                        }
                    }
                    Icon { x: 9; y: 38; visible: unit.tips.length === 0; name: "arrow_circle_right"; size: 20; color: Skin.gold }
                }
                RemotePicture { id: cover; objectName: "CustomCover"; anchors.fill: parent; radius: Style.radius }
                GifPicture { id: gif; objectName: "GifIcon"; anchors.fill: parent }
            }
        }
    }
}
