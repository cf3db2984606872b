import QtQuick
import Scene
import Ui
import "../cards"

WindowFrame {
    id: window
    component: "FreezeWithdrawWnd"
    titleKey: "FreezeWithdrawWndTitle"

    PagedList {
        id: cards
        objectName: "Cards"
        anchors { fill: parent; bottomMargin: tips.visible ? tips.height : 0 }
        dynamicSize: true
        horizontalPadding: Math.max(Style.pad, (window.width - Style.pageWidth) / 2)
        verticalPadding: 12
        spacing: 10
        aloneHeight: Math.max(260, height - 300)

        Template { objectName: "Head"; FreezeWithdrawTopUnit {} }
        Template { objectName: "Card"; FreezeWithdrawCard {} }
        Template { objectName: "NoData"; NoCardsCell { implicitHeight: cards.aloneHeight; art: "shield"; textKey: "FreezeWithdrawWndNoData" } }
    }
    Item { anchors.fill: cards; TopButton { list: cards } }
    Rectangle {
        id: tips
        objectName: "BottomTips"
        anchors.bottom: parent.bottom
        width: parent.width
        height: Math.max(40, lines.height) + 24
        visible: deduction.text !== "" || fee.text !== ""
        color: Skin.surface

        Rectangle { width: parent.width; height: 1; color: Skin.line }
        Art { x: cards.horizontalPadding; anchors.verticalCenter: parent.verticalCenter; name: "wallet"; size: 40 }
        Column {
            id: lines
            x: cards.horizontalPadding + 52
            width: parent.width - x - cards.horizontalPadding
            anchors.verticalCenter: parent.verticalCenter
            spacing: 2
            Paragraph { id: fee; objectName: "AdminFeeText"; color: Skin.text; font { pixelSize: Style.caption + 1; weight: Font.DemiBold } }
            Paragraph { id: deduction; objectName: "BonusDeductionText"; color: Skin.text; font: fee.font }
        }
    }
}
