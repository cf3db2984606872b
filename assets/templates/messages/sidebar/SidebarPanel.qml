import QtQuick
import Scene
import Ui
import "../../kit"

SceneObject {
    component: "SidebarPanel"
    anchors.fill: parent

    Picture { objectName: "DepthOfField"; anchors.fill: parent; opacity: menu.openness; visible: opacity > 0 }
    SidePanel {
        id: menu
        objectName: "Sidebar"
        animRate: 5
        panelWidth: Math.min(336, width - 48)

        Picture { objectName: "IconImage"; x: Style.pad; y: 11; width: 116; height: 34; fillMode: Picture.Fit }
        IconButton { objectName: "SidebarCloseButton"; x: parent.width - width - 4; y: 4; icon: "close"; color: Skin.textMuted }

        ScrollView {
            objectName: "MiddleScrollView"
            y: Style.barHeight
            width: parent.width
            height: communities.y - y
            horizontalPadding: Style.pad
            verticalPadding: 4

            Column {
                width: parent.width
                bottomPadding: Style.pad

                SceneObject {
                    id: mains
                    objectName: "Section"
                    component: "UIExpandUnitMain"
                    property bool jackpotTip: false
                    property bool activityTip: false
                    property int unread: 0
                    width: parent.width
                    height: jackpot.height + Style.gap + rewards.height

                    ButtonItem {
                        id: jackpot
                        objectName: "SidebarJackpotButton"
                        width: parent.width
                        height: 88
                        scale: pressed ? 0.98 : 1

                        HeroCard { anchors.fill: parent }
                        Art { x: parent.width - width - 26; y: 6; name: "trophy"; size: 76 }
                        Column {
                            x: Style.pad
                            anchors.verticalCenter: parent.verticalCenter
                            width: parent.width - 122
                            spacing: 2
                            Label { width: parent.width; textKey: "HomeBottomJackpot"; color: Skin.gold; font { pixelSize: Style.title; weight: Font.Bold } }
                            Paragraph { textKey: "SidebarJackpotHint"; color: Skin.onHeroMuted; lineHeight: 1 }
                        }
                        RedPoint { objectName: "JackpotTipS"; x: parent.width - 22; y: 12; visible: mains.jackpotTip; ripple: false }
                    }
                    SidebarMainTile {
                        id: rewards
                        objectName: "SidebarActivityButton"
                        y: jackpot.height + Style.gap
                        art: "gift"
                        textKey: "SidebarRewards"
                        RedPoint { objectName: "ActivityTipS"; x: parent.width - 20; y: 10; visible: mains.activityTip; ripple: false }
                    }
                    SidebarMainTile {
                        objectName: "SidebarNewsButton"
                        x: parent.width - width
                        y: rewards.y
                        art: "bell"
                        textKey: "NewsCenterWndTitle"
                        UnreadCount { objectName: "NewsTipNum"; x: parent.width - width - 8; y: 8; count: mains.unread > 0 ? mains.unread : "" }
                    }
                }

                SidebarHeading { textKey: "SidebarGames"; visible: categories.height > 0 }
                SceneObject {
                    id: categories
                    objectName: "Section"
                    component: "UIExpandUnitGameCategoryList"
                    property bool loading: false
                    width: parent.width
                    height: tiles.height > 0 ? tiles.height : loading ? 104 : 0

                    Spinner { objectName: "CategoriesSpinner"; anchors.centerIn: parent; visible: categories.loading && tiles.height === 0 }
                    Flow {
                        id: tiles
                        width: parent.width
                        spacing: Style.gap
                        Template {
                            objectName: "RowTemplate"
                            SidebarRow {
                                id: category
                                width: Math.floor((tiles.width - Style.gap) / 2)
                                textSize: Style.caption
                                textX: 40
                                Icon { x: 11; anchors.verticalCenter: parent.verticalCenter; name: category.icon || "apps"; size: 22; color: Skin.accent }
                            }
                        }
                    }
                }

                SidebarHeading { textKey: "SidebarPromotions" }
                SceneObject {
                    objectName: "Section"
                    component: "UIExpandUnitPromotions"
                    width: parent.width
                    height: more.y + more.height

                    Column {
                        id: promotions
                        width: parent.width
                        spacing: Style.gap
                        Template {
                            objectName: "RowTemplate"
                            SidebarRow {
                                id: promotion
                                width: promotions.width
                                textX: 52
                                Art { x: 10; anchors.verticalCenter: parent.verticalCenter; name: promotion.icon || "gift"; size: 34 }
                            }
                        }
                    }
                    Button { id: more; objectName: "SidebarMoreButton"; y: promotions.height + 4; width: parent.width; kind: "quiet"; textKey: "SidebarAllPromotions" }
                }
            }
        }

        SceneObject {
            id: communities
            objectName: "BottomArea"
            component: "SidebarCommunityGroup"
            property bool hasEntries: false
            y: parent.height - height
            width: parent.width - 1
            height: hasEntries ? 92 : 0
            visible: hasEntries

            Rectangle { anchors.fill: parent; color: Skin.surface }
            Rectangle { width: parent.width; height: 1; color: Skin.line }
            ScrollViewEX {
                y: 12
                width: parent.width
                height: 76
                horizontal: true
                vertical: false
                horizontalPadding: Style.gap
                Row { Template { objectName: "ButtonTemplate"; SocialButton {} } }
            }
        }
    }
}
