import QtQuick
import Scene
import Ui
import ".."

SceneObject {
    id: panel
    property bool hasPool: false
    property bool failed: false

    component: "JackpotLottery"
    height: column.height

    Template { objectName: "TagTemplate"; SelectTag { width: (tags.width + tags.spacing) / Math.max(1, Math.min(4, tags.children.length)) - tags.spacing } }
    Column {
        id: column
        width: parent.width

        JackpotWinPlayer { objectName: "WinPlayer"; width: parent.width }
        SectionHeading {
            width: parent.width
            height: Style.touch
            art: "ticket"
            textKey: "JackpotLotteryTitle"
            IconButton { objectName: "HistoryButton"; visible: panel.hasPool; icon: "history"; color: Skin.textMuted }
            IconButton { objectName: "LotteryHelpButton"; visible: panel.hasPool; icon: "help_outline"; color: Skin.textMuted }
        }
        JackpotCard {
            spacing: 10

            JackpotFailure { visible: panel.failed }
            EmptyState { width: parent.width; visible: !panel.hasPool && !panel.failed; textKey: "JackpotLotteryNoDraw" }
            Grid { id: tags; objectName: "TagParent"; width: parent.width; visible: panel.hasPool; columns: 4; spacing: 6 }
            Column {
                width: parent.width
                visible: panel.hasPool
                spacing: 12

                Item {
                    width: parent.width
                    height: 74
                    Label { width: clock.x - Style.gap; height: 18; textKey: "JackpotLotteryPrize"; color: Skin.textMuted; font.pixelSize: Style.caption }
                    FitLabel { objectName: "PrizeAmount"; y: 18; width: clock.x - Style.gap; height: 38; color: Skin.money; font.pixelSize: Style.display; font.weight: Font.Black }
                    FitLabel { objectName: "TimeRangeText"; y: 56; width: parent.width; height: 18; color: Skin.textMuted; font.pixelSize: Style.caption }
                    FitLabel { x: clock.x; width: clock.width; height: 18; textKey: "JackpotLotteryDrawIn"; horizontalAlignment: Text.AlignRight; color: Skin.textMuted; font.pixelSize: Style.caption }
                    DrawClock { id: clock; x: parent.width - width; y: 21 }
                }
                SceneObject {
                    objectName: "Stakes"
                    component: "JackpotStakes"
                    width: parent.width
                    height: figures.height + 20

                    Rectangle { anchors.fill: parent; radius: Style.radius; color: Skin.surfaceRaised }
                    Grid {
                        id: figures
                        x: 12
                        y: 10
                        width: parent.width - 2 * x
                        columns: 2
                        columnSpacing: 12
                        rowSpacing: 6
                        DrawFigure { objectName: "MyStake" }
                        DrawFigure { objectName: "MyChance"; titleKey: "JackpotLotteryProbability" }
                        DrawFigure { objectName: "AllStakes" }
                        DrawFigure { objectName: "Players"; titleKey: "JackpotLotteryPlayers" }
                    }
                }
                Row {
                    width: parent.width
                    spacing: Style.gap
                    CoinBalance {
                        width: parent.width - join.width - parent.spacing
                        figureName: "PlayerMoneyText"
                        hasOwnCoin: siteCoin.hasPicture
                        PictureSlot { id: siteCoin; objectName: "IconCoinImage"; anchors.fill: parent; fillMode: Picture.Fit }
                    }
                    Button { id: join; objectName: "JoinButton"; width: Math.round(parent.width * 0.42); textKey: "JackpotLotteryJoin" }
                }
                Paragraph { visible: !join.interactable; textKey: "JackpotNoCoinsHint" }
            }
        }
    }
}
