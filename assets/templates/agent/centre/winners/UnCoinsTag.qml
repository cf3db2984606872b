import QtQuick
import Scene
import Ui
import "../.."
import ".."

SceneObject {
    id: tab
    component: "UnCoinsTag"
    property string phase: "loading"
    property bool hasRatios: false

    implicitHeight: blocks.height
    visible: false

    Column {
        id: blocks
        width: parent.width
        spacing: 12

        AgentHero {
            phase: tab.phase
            art: "coins"
            titleKey: "ProxyReferralCoins"
            amountName: "CoinsAmount"
            Paragraph { objectName: "CurrentMoneyReferralCoins"; x: 4; width: parent.width - 8; visible: tab.phase === "ready"; color: Skin.onHero; font.pixelSize: Style.body - 1 }
            RetryButton { objectName: "ReloadButton"; width: parent.width; visible: tab.phase === "failed" }
            Button { objectName: "GotoUserButton"; width: parent.width; kind: "gold"; icon: "lock_open"; textKey: "ProxyGoUseCoins" }
        }
        AgentSection {
            art: "friends"
            titleKey: "ProxyEarnCoins"
            Paragraph { textKey: "ProxyEarnCoinsHint" }
            Button { objectName: "RewardRatioButton"; width: parent.width; interactable: tab.hasRatios; kind: "secondary"; icon: "trending_up"; textKey: "ProxyRewardRatio" }
        }
        RecommendWinners { objectName: "Winners"; width: parent.width }
    }
}
