import QtQuick
import Scene
import Ui
import ".."
import "../../../kit"
import "../../commission"

SceneObject {
    id: tab
    component: "ProxyCommissionTag"
    readonly property real side: Math.max(Style.pad, (width - Style.pageWidth) / 2)
    visible: false

    PagedList {
        id: list
        objectName: "LoopScroller"
        anchors.fill: parent
        horizontalPadding: tab.side
        verticalPadding: 12

        Template { objectName: "Head"; SceneObject { implicitHeight: 1 } }
        Column {
            id: head
            objectName: "Blocks"
            z: 1
            width: tab.width - 2 * tab.side
            spacing: 12

            CommissionActivityPage { objectName: "ActivityPage"; width: parent.width }
            CommissionBonusPage { objectName: "BonusPage"; width: parent.width }
            CommissionTeamPage { objectName: "TeamPage"; width: parent.width }
        }
        Template {
            objectName: "Member"
            ListCell {
                component: "TeamDetailUnit"
                implicitHeight: 60
                card: true

                Rectangle {
                    x: 12
                    y: 16
                    width: 48
                    height: 28
                    radius: 14
                    color: Skin.accentSoft
                    Label { objectName: "LevelText"; anchors.centerIn: parent; color: Skin.accent; font { pixelSize: Style.caption; weight: Font.Bold } }
                }
                Label { objectName: "IdText"; x: 72; y: 10; width: income.x - x - 4; height: 22; font.weight: Font.DemiBold }
                Label { objectName: "DayText"; x: 72; y: 32; width: income.x - x - 4; height: 18; color: Skin.textMuted; font.pixelSize: Style.caption - 1 }
                AgentAmount { id: income; objectName: "IncomeAmount"; x: parent.width - width - Style.pad; width: parent.width * 0.36; height: parent.height; horizontalAlignment: Text.AlignRight }
            }
        }
        Template {
            objectName: "End"
            SceneObject {
                implicitHeight: Style.barHeight + steps.height
                ListFootnote { width: parent.width }
                CommissionInviteFriendPage { id: steps; y: Style.barHeight; width: head.width }
            }
        }
        Template {
            objectName: "NoData"
            ListCell {
                component: "CommissionNoTeam"
                implicitHeight: nobody.height + 2 * Style.pad + 112 + firstSteps.height

                Column {
                    width: head.width
                    spacing: Style.pad
                    EmptyState { id: nobody; width: parent.width; art: "search"; textKey: "CommissionTeamNoData" }
                    MoreOffers {}
                    CommissionInviteFriendPage { id: firstSteps; width: parent.width }
                }
            }
        }
    }
    TopButton { list: list }
}
