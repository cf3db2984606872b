import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    component: "PopNewsCenter"
    property int pageIndex: 0
    property int pageCount: 0
    // A single message gets the height that it needs; several share that of the longest so far.
    property real neededHeight: 220
    property real sharedHeight: 220
    onNeededHeightChanged: sharedHeight = Math.max(sharedHeight, Math.min(neededHeight, 320))
    titleKey: "NewsPopupTitle"

    Pager {
        id: pages
        objectName: "Pages"
        width: popup.bodyWidth
        height: Math.min(popup.pageCount > 1 ? popup.sharedHeight : popup.neededHeight, 460, popup.bodyRoom - Style.barHeight)

        Template {
            objectName: "Message"
            ListCell {
                id: page
                component: "PopNewsCenterCellView"
                property bool hasLink: false
                readonly property real needed: head.height + Style.pad + words.height + Style.gap + (hasLink ? link.height + Style.gap : 0)
                Binding { target: popup; property: "neededHeight"; value: page.needed; delayed: true; restoreMode: Binding.RestoreNone }

                HeroCard {
                    id: head
                    x: 1
                    width: parent.width - 2
                    height: Math.max(104, heading.height + 2 * Style.pad)
                    radius: Style.radius

                    Art { x: 12; anchors.verticalCenter: parent.verticalCenter; name: "bell"; size: 72 }
                    Column {
                        id: heading
                        x: 94
                        anchors.verticalCenter: parent.verticalCenter
                        width: parent.width - x - 12
                        spacing: 4
                        Paragraph {
                            objectName: "TitleText"
                            color: Skin.onHero
                            maximumLineCount: 4
                            elide: Text.ElideRight
                            lineHeight: 1
                            font { pixelSize: Style.heading + 1; weight: Font.Bold }
                        }
                        Paragraph { objectName: "TimeText"; color: Skin.onHeroMuted; font.pixelSize: Style.tiny }
                    }
                }
                ScrollView {
                    y: head.height + Style.pad
                    width: parent.width
                    height: (page.hasLink ? link.y - Style.gap : parent.height) - y
                    horizontalPadding: 4
                    Article { id: words; objectName: "ContentText"; color: Skin.text; lineHeight: 1.25; font.pixelSize: Style.body + 1 }
                }
                Button { id: link; objectName: "LinkButton"; x: 1; y: parent.height - height; width: parent.width - 2; visible: page.hasLink; textKey: "NewsGo" }
            }
        }
    }
    Item {
        objectName: "PageButtons"
        y: pages.height
        width: popup.bodyWidth
        height: visible ? Style.touch + 4 : 0
        visible: popup.pageCount > 1

        IconButton { objectName: "PreviousPageButton"; x: counter.x - width; y: Style.gap; visible: popup.pageIndex > 0; icon: "chevron_left"; color: Skin.accent }
        Label {
            id: counter
            objectName: "PageIndexText"
            anchors.horizontalCenter: parent.horizontalCenter
            y: Style.gap
            width: 88
            height: Style.touch
            text: (popup.pageIndex + 1) + " / " + popup.pageCount
            horizontalAlignment: Text.AlignHCenter
            font.weight: Font.DemiBold
        }
        IconButton { objectName: "NextPageButton"; x: counter.x + counter.width; y: Style.gap; visible: popup.pageIndex + 1 < popup.pageCount; icon: "chevron_right"; color: Skin.accent }
    }
}
