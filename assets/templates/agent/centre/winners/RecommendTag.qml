import QtQuick
import Scene
import Ui
import "../.."
import ".."

SceneObject {
    id: tab
    component: "RecommendTag"
    property string phase: "loading"

    implicitHeight: blocks.height
    visible: false

    Column {
        id: blocks
        width: parent.width
        spacing: 12

        AgentHero {
            phase: tab.phase
            art: "wallet"
            titleKey: "ProxyBonusReferral"
            amountName: "MoreMoneyText"
            AgentHeroNote { icon: "group"; label.textKey: "ProxyRecommendHint" }
            RetryButton { objectName: "ReloadButton"; width: parent.width; visible: tab.phase === "failed" }
        }
        RecommendWinners { objectName: "Winners"; width: parent.width }
    }
}
