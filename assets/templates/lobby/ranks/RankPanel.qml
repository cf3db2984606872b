import QtQuick
import Scene
import Ui

// A panel of the rank strip: a rich head, and below it what lies in it.
ListCell {
    id: panel

    property bool empty: false
    property bool failed: false
    property alias art: picture.name
    property alias titleKey: title.textKey
    // Items that stand below the title.
    property alias headline: lines.data
    readonly property real headlineWidth: lines.width
    default property alias content: body.data

    Card {
        anchors { fill: parent; leftMargin: Style.pad; rightMargin: Style.pad }
        radius: Style.radiusLarge

        HeroCard {
            id: head
            width: parent.width
            height: 96

            Rectangle { anchors.centerIn: picture; width: 80; height: 80; radius: 40; color: Qt.alpha(Skin.gold, 0.12) }
            Art { id: picture; x: parent.width - width - Style.pad; anchors.verticalCenter: parent.verticalCenter; size: 68 }
            Column {
                id: lines
                x: Style.pad
                anchors.verticalCenter: parent.verticalCenter
                width: picture.x - x - 12
                spacing: 2

                FitLabel {
                    id: title
                    width: parent.width
                    color: Skin.onHero
                    font { pixelSize: Style.title; weight: Font.Black }
                    minimumPixelSize: Style.caption
                }
            }
        }
        Item { id: body; anchors { fill: parent; margins: Style.gap; topMargin: head.height + Style.gap } }
        EmptyState {
            anchors { fill: body; topMargin: panel.failed ? 0 : 32; bottomMargin: panel.failed ? 0 : 32 }
            visible: panel.empty
            art: panel.failed ? "failed" : "empty"
            textKey: panel.failed ? "ListLoadFailed" : "JackpotRankEmpty"

            RetryButton {
                objectName: "RankRetryButton"
                anchors.horizontalCenter: parent.horizontalCenter
                visible: panel.failed
            }
        }
    }
}
