import QtQuick
import Scene
import Ui
import "../../referral"
import ".."
import "../../../kit"

SceneObject {
    id: tab
    component: "AgentTagAll"
    property string phase: "loading"
    property var income: []
    property var referrals: []
    property string rankPhase: "loading"
    property var ranks: []
    property bool hasRulesPage: false

    implicitHeight: blocks.height

    Column {
        id: blocks
        width: parent.width
        spacing: 12

        ProxyLinkInfo { width: parent.width }
        AgentLoadState { phase: tab.phase }
        AgentSection {
            visible: tab.phase === "ready"
            art: "coins"
            titleKey: "ProxyIncome"
            trailing: Button { objectName: "ViewAllBtn"; width: textWidth + 24; kind: "quiet"; textKey: "AgentViewAll" }
            AgentFigures { figures: tab.income; ink: Skin.money }
        }
        AgentSection {
            visible: tab.phase === "ready"
            art: "friends"
            titleKey: "AgentReferrals"
            AgentFigures { figures: tab.referrals }
        }
        AgentSection {
            visible: tab.ranks.length > 0 || tab.rankPhase === "failed"
            art: "trophy"
            titleKey: "AgentRanking"
            AgentLoadState { visible: tab.rankPhase === "failed"; phase: "failed" }
            AgentRanking { width: parent.width; visible: tab.ranks.length > 0; places: tab.ranks }
        }
        AgentSection {
            art: "shield"
            titleKey: "ActivityRulesTitle"

            Column {
                objectName: "Content"
                width: parent.width
                visible: !tab.hasRulesPage
                spacing: Style.gap
                Paragraph { objectName: "RuleTipText" }
                Paragraph { objectName: "RuleText" }
            }
            WebPage { width: parent.width; visible: tab.hasRulesPage }
            Button { objectName: "LinkButton"; width: parent.width; kind: "secondary"; icon: "support_agent"; textKey: "AgentContactService" }
        }
    }
}
