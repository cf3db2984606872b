import QtQuick
import Scene
import Ui

// Fills any screen without scrolling: the welcome card and the game tiles share what height there is.
CanvasObject {
    id: home
    component: "LobbyHomeWnd"
    anchors.fill: parent

    readonly property int spacing: height < 720 ? Style.gap : 12
    // Where the customer-service button rests.
    readonly property int foot: 68

    Rectangle {
        width: parent.width
        height: parent.height * 0.45
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.tint(Skin.background, Qt.alpha(Skin.hero, Skin.isLight ? 0.1 : 0.3)) }
            GradientStop { position: 1; color: Skin.background }
        }
    }

    Column {
        id: page
        // What is left for the welcome card and the game tiles.
        readonly property real free: Math.min(home.height - bar.height - services.height - heading.height
                                              - 4 * spacing - home.foot, 820)
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(parent.width - 2 * Style.pad, 720)
        spacing: home.spacing

        Item {
            id: bar
            width: parent.width
            height: Style.barHeight + home.spacing - Style.gap
            Picture {
                objectName: "Logo"
                anchors.bottom: parent.bottom
                anchors.bottomMargin: 4
                width: 136
                height: 40
                fillMode: Picture.Fit
            }
            Row {
                anchors.right: parent.right
                anchors.bottom: parent.bottom
                Repeater {
                    model: [["NewsCenterWnd", "notifications"], ["PersonalWnd", "person"]]
                    HomeTile {
                        opens: modelData[0]
                        width: Style.touch
                        height: Style.touch
                        Card {
                            anchors.right: parent.right
                            anchors.verticalCenter: parent.verticalCenter
                            width: 40
                            height: 40
                            radius: 20
                            Icon { anchors.centerIn: parent; name: modelData[1]; size: 22 }
                        }
                    }
                }
            }
        }

        Card {
            id: welcome
            width: parent.width
            height: Math.max(128, Math.round(page.free * 0.37))
            radius: Style.radiusLarge
            border.color: Skin.hero
            gradient: Gradient {
                GradientStop { position: 0; color: Skin.hero }
                GradientStop { position: 1; color: Skin.heroDeep }
            }
            Item {
                id: emblem
                anchors.right: parent.right
                anchors.rightMargin: Style.pad
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(parent.height - 2 * Style.pad, parent.width * 0.36)
                height: width
                HomeRing { width: parent.width }
                HomeRing { width: parent.width * 0.8 }
                HomeRing { width: parent.width * 0.6; color: Skin.gold }
                Icon {
                    anchors.centerIn: parent
                    name: "casino"
                    size: parent.width * 0.38
                    rotation: 15
                    color: Skin.onGold
                }
            }
            Column {
                anchors.left: parent.left
                anchors.right: emblem.left
                anchors.leftMargin: Style.margin
                anchors.rightMargin: Style.gap
                anchors.verticalCenter: parent.verticalCenter
                spacing: home.spacing / 2
                Label {
                    width: parent.width
                    textKey: "LobbyHomeWndWelcome"
                    color: Skin.gold
                    font.pixelSize: Style.caption
                    font.weight: Font.DemiBold
                }
                Label {
                    objectName: "SiteNameText"
                    color: Skin.onHero
                    width: parent.width
                    font.pixelSize: Style.display
                    font.weight: Font.Bold
                    fontSizeMode: Text.HorizontalFit
                    minimumPixelSize: Style.heading
                }
                Label {
                    width: parent.width
                    textKey: "LobbyHomeWndTagline"
                    color: Skin.onHeroMuted
                    wrapMode: Text.Wrap
                    font.pixelSize: Style.caption
                }
            }
        }

        Card {
            id: services
            width: parent.width
            height: 2 * 72 + 2 * home.spacing - Style.gap
            Grid {
                anchors.centerIn: parent
                columns: 3
                Repeater {
                    model: [["DepositWnd", "account_balance_wallet"], ["WithdrawWnd", "payments"],
                            ["ActivityWnd", "card_giftcard"], ["VIPClubWnd", "workspace_premium"],
                            ["JackpotWnd", "emoji_events"], ["AgentWnd", "groups"]]
                    HomeTile {
                        opens: modelData[0]
                        width: services.width / 3
                        height: 72
                        Rectangle {
                            anchors.horizontalCenter: parent.horizontalCenter
                            y: 6
                            width: 40
                            height: 40
                            radius: Style.radius
                            color: Skin.accentSoft
                            Icon { anchors.centerIn: parent; name: modelData[1]; size: 22; color: Skin.accent }
                        }
                        HomeCaption {
                            anchors.horizontalCenter: parent.horizontalCenter
                            y: 48
                            width: parent.width - Style.gap
                            height: 22
                            textKey: modelData[0] + "Title"
                            font.pixelSize: Style.caption
                        }
                    }
                }
            }
        }

        Row {
            id: heading
            height: 28
            spacing: Style.gap
            Rectangle {
                anchors.verticalCenter: parent.verticalCenter
                width: 4
                height: 18
                radius: 2
                color: Skin.accent
            }
            Label {
                height: parent.height
                textKey: "LobbyGameWndTitle"
                font.pixelSize: Style.heading
                font.weight: Font.DemiBold
            }
        }

        Grid {
            columns: 3
            spacing: home.spacing
            Repeater {
                model: [["TypeSlots", "casino"], ["TypeLiveCasino", "live_tv"], ["TypeSports", "sports_soccer"],
                        ["TypeFish", "set_meal"], ["TypeTable", "style"], ["TypeLottery", "confirmation_number"]]
                HomeTile {
                    id: game
                    // Each kind of game has a hue of its own, a step further round from the skin's.
                    readonly property color hue: Qt.hsla((Skin.hero.hslHue + [0, 0.2, 0.72, 0.84, 0.1, 0.38][index]) % 1,
                                                         0.62, 0.56, 1)
                    opens: "LobbyGameWnd"
                    width: Math.floor((page.width - 2 * home.spacing) / 3)
                    height: Math.floor((page.free - welcome.height - home.spacing) / 2)
                    Card {
                        anchors.fill: parent
                        border.color: Qt.tint(Skin.surface, Qt.alpha(game.hue, 0.45))
                        gradient: Gradient {
                            GradientStop { position: 0; color: Qt.tint(Skin.surface, Qt.alpha(game.hue, Skin.isLight ? 0.3 : 0.5)) }
                            GradientStop { position: 1; color: Skin.surface }
                        }
                    }
                    Item {
                        width: parent.width
                        anchors.top: parent.top
                        anchors.topMargin: Style.gap
                        anchors.bottom: gameName.top
                        HomeRing {
                            id: halo
                            width: Math.min(parent.width * 0.68, parent.height - 4)
                            color: Qt.alpha(game.hue, 0.25)
                        }
                        Icon {
                            anchors.centerIn: parent
                            name: modelData[1]
                            size: halo.width * 0.58
                            color: Qt.tint(Skin.text, Qt.alpha(game.hue, Skin.isLight ? 0.45 : 0.2))
                        }
                    }
                    HomeCaption {
                        id: gameName
                        anchors.horizontalCenter: parent.horizontalCenter
                        anchors.bottom: parent.bottom
                        anchors.bottomMargin: home.spacing - 4
                        width: parent.width - Style.pad
                        height: 26
                        textKey: modelData[0]
                        font.weight: Font.DemiBold
                    }
                }
            }
        }
    }
}
