import QtQuick
import Scene
import Ui

WindowFrame {
    id: window
    component: "FreezeBonusDetailWnd"
    property bool inCoins: false
    readonly property real side: Math.max(Style.pad, (width - Style.pageWidth) / 2)

    HeroCard {
        id: hero
        x: window.side
        y: 12
        width: parent.width - 2 * x
        height: words.height + 2 * 14

        Rays { anchors.centerIn: fund; size: 100; turns: false }
        Art { id: fund; x: parent.width - width - 14; anchors.verticalCenter: parent.verticalCenter; name: window.inCoins ? "coins" : "gem"; size: 76 }
        Column {
            id: words
            x: Style.pad
            y: 14
            width: fund.x - x - Style.gap
            spacing: 10
            Paragraph { textKey: window.inCoins ? "FreezeBonusCoinsExplained" : "FreezeBonusPointsExplained"; color: Skin.onHero }
            Button { objectName: "GoToGameBtn"; height: 44; kind: "gold"; icon: "play_arrow"; textKey: "FreezeBonusGoToGames" }
        }
    }
    TabBar { id: tabs; objectName: "Tabs"; x: hero.x; y: hero.y + hero.height + 12; width: hero.width }
    PagedList {
        id: details
        objectName: "Details"
        anchors { top: tabs.bottom; topMargin: 4; bottom: parent.bottom }
        width: parent.width
        horizontalPadding: window.side
        verticalPadding: Style.gap

        Template {
            objectName: "Batch"
            ListCell {
                id: batch
                property bool canUse: true
                property bool lapsesSoon: false
                component: "FreezeBonusDetailUnit"
                card: true
                implicitHeight: 88

                Art { x: 12; anchors.verticalCenter: parent.verticalCenter; name: window.inCoins ? "coin" : "gem"; size: 40; opacity: batch.canUse ? 1 : 0.45 }
                FitLabel {
                    objectName: "PointAmount"
                    x: 64
                    y: 10
                    width: (batch.lapsesSoon ? soon.x : parent.width) - x - Style.gap
                    height: 28
                    color: batch.canUse ? Skin.money : Skin.textMuted
                    font { pixelSize: Style.title; weight: Font.Bold }
                }
                Rectangle {
                    id: soon
                    objectName: "ExpiredTag"
                    x: parent.width - width - 12
                    y: 13
                    width: soonText.width + Style.pad
                    height: 22
                    radius: 11
                    visible: batch.lapsesSoon
                    color: Skin.warning
                    Label { id: soonText; anchors.centerIn: parent; textKey: "FreezeBonusDetailExpiresSoon"; color: Skin.onStatus; font { pixelSize: Style.tiny; weight: Font.DemiBold } }
                }
                Label { objectName: "GeneratedDateText"; x: 64; y: 40; width: parent.width - x - 12; height: 18; color: Skin.textMuted; font.pixelSize: Style.tiny }
                Label { objectName: "EndDateText"; x: 64; y: 59; width: parent.width - x - 12; height: 18; color: Skin.textMuted; font.pixelSize: Style.tiny }
            }
        }
    }
    TopButton { list: details }
}
