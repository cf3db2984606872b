import QtQuick
import Scene
import Ui
import "../ranks"
import "../../vip/jackpot"
import "../../vip/jackpot/ranking"

RankPanel {
    id: panel

    // Whether the places have prizes.
    property bool award: false

    component: "RankUnitMatchSchedule"
    art: "chest_due"
    titleKey: "JackpotRankTitle"
    headline: [
        FitLabel { objectName: "TotalText"; width: panel.headlineWidth; visible: !panel.failed; color: Skin.gold; font { pixelSize: Style.heading; weight: Font.Bold } },
        Row {
            visible: !panel.failed
            spacing: 4

            Icon { height: 20; name: "schedule"; size: 16; color: Skin.onHeroMuted }
            CountdownLabel { objectName: "CountdownText"; height: 20; color: Skin.onHero; font.pixelSize: Style.caption }
        }
    ]

    Item {
        id: titles
        x: Style.gap
        width: parent.width - 2 * x
        height: 28
        visible: !panel.empty

        JackpotColumnTitle { x: 36; width: parent.width * 0.4; textKey: "JackpotPlayer" }
        JackpotColumnTitle { x: parent.width * (panel.award ? 0.58 : 0.79); width: parent.width * 0.21; horizontalAlignment: Text.AlignRight; textKey: "JackpotRankScore" }
        JackpotColumnTitle { objectName: "Award"; x: parent.width * 0.81; width: parent.width - x; visible: panel.award; horizontalAlignment: Text.AlignRight; textKey: "JackpotPrize" }
    }
    RecyclingList {
        objectName: "MatchList"
        anchors { fill: parent; topMargin: titles.visible ? titles.height : 0 }

        Template {
            objectName: "RankUnitMatchScheduleUnit"

            ListCell {
                id: cell

                property alias own: row.own

                component: "RankUnitMatchScheduleUnit"
                implicitHeight: 52

                JackpotRankRow { id: row; objectName: "MatchRow"; x: Style.gap; width: cell.width - 2 * x; ruled: cell.y > 0; showsPrize: panel.award }
            }
        }
    }
}
