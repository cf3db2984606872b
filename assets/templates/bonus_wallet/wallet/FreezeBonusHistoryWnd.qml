import QtQuick
import Scene
import Ui
import "../cards"

WindowFrame {
    id: window
    component: "FreezeBonusHistoryWnd"
    titleKey: "FreezeBonusHistoryWndTitle"
    readonly property real side: Math.max(Style.pad, (width - Style.pageWidth) / 2)

    TabBar { id: tabs; objectName: "Tabs"; x: window.side; y: 12; width: parent.width - 2 * x }
    PagedList {
        id: cards
        objectName: "Cards"
        anchors { top: tabs.bottom; topMargin: 4; bottom: parent.bottom }
        width: parent.width
        horizontalPadding: window.side
        verticalPadding: Style.gap
        spacing: 10

        Template { objectName: "Card"; FreezeBonusHistoryCard {} }
        Template { objectName: "NoData"; NoCardsCell { implicitHeight: cards.aloneHeight; textKey: "FreezeBonusNoPastCards" } }
    }
    TopButton { list: cards }
}
