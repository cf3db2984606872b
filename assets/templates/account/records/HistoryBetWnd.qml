import QtQuick
import Scene
import Ui
import "../../kit"

WindowFrame {
    component: "HistoryBetWnd"
    titleKey: "HistoryBetWndTitle"

    RecordList {
        objectName: "Bets"
        anchors.fill: parent
        noDataKey: "HistoryBetNoData"

        Template {
            objectName: "Bet"
            ListCell {
                id: bet
                component: "HistoryBetItem"
                property bool won: false
                readonly property real third: (width - 2 * Style.pad) / 3
                implicitHeight: 132
                card: true

                Label { objectName: "GameNameText"; x: Style.pad; y: 12; width: status.x - x - Style.gap; height: 22; font.weight: Font.DemiBold }
                StateTag { id: status; objectName: "Status"; x: bet.width - width - Style.pad; y: 12; ink: bet.won ? Skin.success : Skin.textMuted }

                RecordCaption { x: Style.pad; y: 43; width: bet.third; textKey: "HistoryBetItemBet" }
                RecordAmount { objectName: "BetMoneyText"; x: Style.pad; y: 59; width: bet.third - 4; height: 24 }
                RecordCaption { x: Style.pad + bet.third; y: 43; width: bet.third; horizontalAlignment: Text.AlignHCenter; textKey: "HistoryBetItemMultiple" }
                RecordAmount { objectName: "BetMutipleText"; x: Style.pad + bet.third; y: 59; width: bet.third; height: 24; horizontalAlignment: Text.AlignHCenter; color: Skin.textMuted }
                RecordCaption { x: Style.pad + 2 * bet.third; y: 43; width: bet.third; horizontalAlignment: Text.AlignRight; textKey: "HistoryBetItemPayout" }
                RecordAmount {
                    objectName: "WinMoneyText"
                    x: Style.pad + 2 * bet.third
                    y: 59
                    width: bet.third
                    height: 24
                    horizontalAlignment: Text.AlignRight
                    color: bet.won ? Skin.money : Skin.text
                }

                Rectangle { x: Style.pad; y: 93; width: 3 * bet.third; height: 1; color: Skin.line }
                RecordCaption { id: time; objectName: "TimeText"; x: Style.pad; y: 94; height: 38 }
                ButtonItem {
                    objectName: "CopyButton"
                    x: time.x + time.width + Style.gap
                    y: 88
                    width: bet.width - x
                    height: 44
                    opacity: pressed ? 0.6 : 1
                    RecordCaption { objectName: "IdText"; y: 6; width: parent.width - 38; height: 38; horizontalAlignment: Text.AlignRight }
                    Icon { x: parent.width - 32; y: 17; name: "content_copy"; size: 16; color: Skin.accent }
                }
            }
        }
    }
}
