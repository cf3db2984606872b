import QtQuick
import Scene
import Ui
import "../cards"

WindowFrame {
    id: window
    component: "FreezeBonusWnd"
    titleKey: "FreezeBonusWndTitle"

    IconButton { objectName: "HelpBtn"; x: parent.width - width - 4; y: -(Style.barHeight + height) / 2; icon: "help_outline" }
    PagedList {
        id: cards
        objectName: "Cards"
        anchors.fill: parent
        dynamicSize: true
        horizontalPadding: Math.max(Style.pad, (window.width - Style.pageWidth) / 2)
        verticalPadding: 12
        spacing: 10
        aloneHeight: Math.max(250, height - 340)

        Template { objectName: "Head"; FreezeBonusTopUnit {} }
        Template { objectName: "Card"; FreezeBonusCard {} }
        Template { objectName: "NoData"; NoCardsCell { implicitHeight: cards.aloneHeight; textKey: "FreezeBonusNoCards" } }
    }
    TopButton { list: cards }
}
