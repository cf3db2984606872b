import QtQuick
import Scene
import Ui

CanvasObject {
    id: centre
    component: "NewsCenterWnd"
    property string phase: "loading"
    property int unread: 0
    property bool showsDetail: false
    readonly property real side: Math.max(Style.pad, (width - Style.pageWidth) / 2)
    anchors.fill: parent

    WindowFrame {
        titleKey: "NewsCenterWndTitle"
        visible: !centre.showsDetail

        Spinner { anchors.centerIn: parent; visible: centre.phase === "loading" }
        EmptyState { anchors.fill: parent; visible: centre.phase === "empty"; art: "bell"; textKey: "NewsNone" }
        EmptyState {
            anchors.fill: parent
            visible: centre.phase === "failed"
            art: "failed"
            textKey: "ListLoadFailed"
            RetryButton { objectName: "RetryButton"; anchors.horizontalCenter: parent.horizontalCenter }
        }
        ScrollView {
            anchors.fill: parent
            visible: centre.phase === "listed"
            horizontalPadding: centre.side
            verticalPadding: Style.pad

            Column {
                id: rows
                width: parent.width
                spacing: 10

                HeroCard {
                    width: parent.width
                    height: summary.height + 2 * Style.pad

                    Art { x: parent.width - width - Style.pad; anchors.verticalCenter: parent.verticalCenter; name: "bell"; size: 104 }
                    Column {
                        id: summary
                        x: Style.margin
                        y: Style.pad
                        width: parent.width - x - 128
                        Label {
                            objectName: "UnreadText"
                            visible: centre.unread > 0
                            text: centre.unread
                            color: Skin.gold
                            font { pixelSize: 40; weight: Font.Bold }
                        }
                        Paragraph {
                            textKey: centre.unread > 0 ? "NewsUnread" : "NewsAllIsRead"
                            bottomPadding: 12
                            color: centre.unread > 0 ? Skin.onHeroMuted : Skin.onHero
                            font { pixelSize: centre.unread > 0 ? Style.body : Style.title; weight: Font.DemiBold }
                        }
                        Button {
                            objectName: "AllReadButton"
                            visible: centre.unread > 0
                            width: Math.min(implicitWidth, parent.width)
                            implicitWidth: textWidth + 60
                            height: 44
                            kind: "secondary"
                            icon: "done_all"
                            textKey: "NewsReadAll"
                        }
                    }
                }
                Template { objectName: "ItemTemplate"; NewsCenterItem { width: rows.width } }
            }
        }
    }

    WindowFrame {
        objectName: "DetailPage"
        component: "NewsCenterDetailWnd"
        visible: centre.showsDetail

        PagedList {
            objectName: "Messages"
            anchors.fill: parent
            padding: Style.pad
            horizontalPadding: centre.side
            spacing: 10
            dynamicSize: true
            noDataKey: "NewsNone"
            noDataArt: "bell"

            Template {
                objectName: "Message"
                ListCell {
                    id: message
                    component: "NewsCenterDetailItem"
                    property bool hasLink: false
                    card: true
                    implicitHeight: foot.y + foot.height + 2

                    Column {
                        id: texts
                        x: Style.pad
                        y: Style.pad
                        width: parent.width - 2 * x
                        spacing: 6
                        Paragraph { objectName: "TitleText"; color: Skin.text; font { pixelSize: Style.heading; weight: Font.DemiBold } }
                        Article { objectName: "ContentText"; font.pixelSize: Style.body }
                    }
                    Item {
                        id: foot
                        x: texts.x
                        y: texts.y + texts.height + 10
                        width: texts.width
                        height: 44
                        Rectangle { width: parent.width; height: 1; color: Skin.line }
                        Label { objectName: "TimeText"; width: parent.width - (message.hasLink ? link.width : 0); height: 44; color: Skin.textMuted; font.pixelSize: Style.caption }
                        ButtonItem {
                            id: link
                            objectName: "LinkButton"
                            anchors.right: parent.right
                            width: caption.width + 30
                            height: 44
                            visible: message.hasLink
                            opacity: pressed ? 0.6 : 1
                            Label { id: caption; x: 10; height: 44; textKey: "NewsDetails"; color: Skin.accent; font.weight: Font.DemiBold }
                            Icon { x: parent.width - 18; y: 11; name: "chevron_right"; size: 22; color: Skin.accent }
                        }
                    }
                }
            }
        }
    }
}
