import QtQuick
import Scene
import Ui
import ".."

SceneObject {
    id: sheet
    property bool failed: false
    property bool empty: true
    property bool prizes: true

    component: "JackpotRankSheet"
    height: column.height

    Column {
        id: column
        width: parent.width

        SectionHeading {
            width: parent.width
            height: Style.touch
            art: "trophy"
            textKey: "JackpotRankTitle"
            IconButton { objectName: "RankHelpButton"; icon: "help_outline"; color: Skin.textMuted }
        }
        JackpotCard {
            spacing: Style.gap

            HeroCard {
                width: parent.width
                height: 72
                radius: Style.radius
                IconButton { objectName: "LeftButton"; anchors.verticalCenter: parent.verticalCenter; icon: "chevron_left"; color: Skin.onHero }
                IconButton { objectName: "RightButton"; anchors { right: parent.right; verticalCenter: parent.verticalCenter } icon: "chevron_right"; color: Skin.onHero }
                Column {
                    anchors.centerIn: parent
                    width: parent.width - 2 * Style.touch
                    spacing: 2
                    FitLabel { objectName: "GameTitleText"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Skin.gold; font.pixelSize: Style.heading; font.weight: Font.Bold }
                    Label { objectName: "DateTimeText"; width: parent.width; horizontalAlignment: Text.AlignHCenter; color: Skin.onHeroMuted; font.pixelSize: Style.caption }
                }
            }
            Paragraph { objectName: "RankRemindText"; horizontalAlignment: Text.AlignHCenter }
            JackpotFailure { visible: sheet.failed }
            EmptyState { width: parent.width; visible: sheet.empty && !sheet.failed; textKey: "JackpotRankEmpty" }
            Row {
                width: parent.width
                visible: !sheet.empty
                JackpotColumnTitle { width: parent.width * (sheet.prizes ? 0.58 : 0.79); leftPadding: 36; textKey: "JackpotPlayer" }
                JackpotColumnTitle { width: parent.width * 0.21; horizontalAlignment: Text.AlignRight; textKey: "JackpotRankScore" }
                JackpotColumnTitle { width: parent.width * 0.21; visible: sheet.prizes; horizontalAlignment: Text.AlignRight; textKey: "JackpotPrize" }
            }
            JackpotRankRow { objectName: "SelfUnit"; own: true; showsPrize: sheet.prizes }
            Column {
                width: parent.width
                Repeater { model: 20; JackpotRankRow { objectName: "RankUnit"; width: parent ? parent.width : 0; showsPrize: sheet.prizes } }
            }
            Button { objectName: "ReceiveButton"; width: parent.width; visible: false; kind: "gold"; textKey: "JackpotRankReceive" }
            Paragraph { objectName: "BottomText"; horizontalAlignment: Text.AlignHCenter; color: Skin.money; font.weight: Font.DemiBold }
        }
    }
}
