import QtQuick
import Scene
import Ui
import "../../kit"

WindowFrame {
    id: window
    property bool due: false
    readonly property real side: Math.max(Style.pad, (width - Style.pageWidth) / 2)

    component: "GiveawayWnd"
    titleKey: "GiveawayWndTitle"

    RewardHero { id: hero; x: window.side; y: 12; width: parent.width - 2 * x; visible: window.due; due: true; art: "chest_due"; captionKey: "GiveawayTotal" }
    PagedList {
        objectName: "ItemList"
        anchors { fill: parent; topMargin: window.due ? hero.y + hero.height + 2 : 0; bottomMargin: bar.height }
        dynamicSize: true
        horizontalPadding: window.side
        verticalPadding: 10
        spacing: 10
        noDataKey: "GiveawayNoData"

        Template { objectName: "Item"; GiveawayWndItem {} }
    }
    Rectangle {
        id: bar
        anchors.bottom: parent.bottom
        width: parent.width
        height: 76
        color: Skin.surface

        Rectangle { width: parent.width; height: 1; color: Skin.line }
        Button { id: offers; objectName: "ActivityButton"; x: window.side; y: 12; width: hero.width * 0.4; height: 52; kind: window.due ? "secondary" : "primary"; textKey: "GiveawayActivities" }
        Button {
            id: all
            objectName: "ReceiveAllButton"
            x: offers.x + offers.width + Style.gap
            y: 12
            width: parent.width - x - window.side
            height: 52
            kind: "gold"
            textKey: "GiveawayReceiveAll"
            Shine { visible: all.interactable }
        }
    }
}
