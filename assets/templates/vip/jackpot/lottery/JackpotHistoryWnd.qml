import QtQuick
import Scene
import Ui
import ".."

WindowFrame {
    id: window
    property bool hasRecord: false
    property bool failed: false

    component: "JackpotHistoryWnd"
    titleKey: "JackpotHistoryTitle"

    RecyclingList {
        objectName: "ViewList"
        anchors.fill: parent
        padding: Style.pad
        horizontalPadding: Math.max(Style.pad, (width - Style.pageWidth) / 2)

        Template {
            objectName: "JackpotHistoryDetailsCellView"
            ListCell {
                component: "JackpotHistoryDetailsCellView"
                implicitHeight: 240
                HeroCard {
                    width: parent.width
                    height: 224
                    Rays { anchors.centerIn: cup; size: 130 }
                    Art { id: cup; anchors.horizontalCenter: parent.horizontalCenter; y: 18; name: "trophy"; size: 96 }
                    Column {
                        x: Style.pad
                        y: 122
                        width: parent.width - 2 * x
                        Label { objectName: "PeriodText"; width: parent.width; height: 22; horizontalAlignment: Text.AlignHCenter; color: Skin.onHero; font.weight: Font.Bold }
                        FitLabel { objectName: "PoolMoneyText"; width: parent.width; height: 46; horizontalAlignment: Text.AlignHCenter; color: Skin.gold; font.pixelSize: Style.figure - 4; font.weight: Font.Black }
                        Label { objectName: "TimeText"; width: parent.width; height: 20; horizontalAlignment: Text.AlignHCenter; color: Skin.onHeroMuted; font.pixelSize: Style.caption }
                    }
                }
            }
        }
        // The next three templates together draw one card.
        Template {
            objectName: "JackpotHistoryPoolMoneyTitleCellView"
            ListCell {
                implicitHeight: 44
                clip: true
                Card { width: parent.width; height: 100; radius: Style.radiusLarge }
                JackpotColumnTitle { x: Style.pad; y: 10; width: parent.width / 2 - x; textKey: "JackpotHistoryWinners" }
                JackpotColumnTitle { x: parent.width / 2; y: 10; width: x - Style.pad; horizontalAlignment: Text.AlignRight; textKey: "JackpotPrize" }
            }
        }
        Template {
            objectName: "JackpotHistoryPoolMoneyCellView"
            ListCell {
                component: "JackpotHistoryPoolMoneyCellView"
                implicitHeight: 56
                Rectangle { anchors.fill: parent; color: Skin.line }
                Rectangle { anchors { fill: parent; leftMargin: 1; rightMargin: 1 } color: Skin.surface }
                JackpotPrizeLine { anchors { leftMargin: Style.pad; rightMargin: Style.pad } }
            }
        }
        Template {
            objectName: "JackpotHistoryPoolMoneyBottomCellView"
            ListCell {
                implicitHeight: Style.radiusLarge
                clip: true
                Card { anchors.bottom: parent.bottom; width: parent.width; height: 100; radius: Style.radiusLarge }
            }
        }
    }
    Item {
        objectName: "NoDataObj"
        anchors { fill: parent; topMargin: window.hasRecord ? 256 : 0 }
        visible: false

        EmptyState { anchors.fill: parent; visible: window.hasRecord; textKey: "JackpotHistoryNoWinners" }
        JackpotFailure { height: parent.height; visible: !window.hasRecord; art: window.failed ? "failed" : "empty"; textKey: window.failed ? "JackpotLoadFailed" : "JackpotHistoryNoDraw" }
    }
}
