import QtQuick
import Scene
import Ui

SceneObject {
    id: card
    component: "VIPStandingCard"
    // 1 if the player has risen in the ranking, -1 if he has fallen.
    property int trend: 0
    readonly property bool ranked: rank.text !== ""
    height: body.y + body.height + Style.pad

    HeroCard { anchors.fill: parent; border.color: Qt.alpha(Skin.gold, 0.55) }
    Rays { anchors.centerIn: medal; size: 160 }
    VIPMedal { id: medal; objectName: "LevelIcon"; x: 18; y: 18; size: 124 }
    Column {
        id: names
        x: medal.x + medal.width + Style.pad
        y: 20
        width: card.width - x - Style.pad

        Label { objectName: "LevelText"; width: parent.width; height: 48; color: Skin.gold; font { pixelSize: 42; weight: Font.Black; italic: true } }
        Label { objectName: "LevelNameText"; width: parent.width; height: 26; color: Skin.onHero; font { pixelSize: Style.heading; weight: Font.DemiBold } }
        ButtonItem {
            objectName: "CheckVipRank"
            width: chip.width + 14
            height: Style.touch
            opacity: pressed ? 0.7 : 1

            Rectangle { anchors.verticalCenter: parent.verticalCenter; width: parent.width; height: 32; radius: 16; color: Qt.alpha(Skin.heroDeep, 0.7); border.color: Qt.alpha(Skin.gold, 0.4) }
            Row {
                id: chip
                x: 10
                anchors.verticalCenter: parent.verticalCenter
                Label { height: 20; rightPadding: 4; textKey: card.ranked ? "VIPClubRank" : "VIPClubRanking"; color: Skin.onHeroMuted; font.pixelSize: Style.caption }
                Label { id: rank; objectName: "CurrentRank"; height: 20; visible: card.ranked; color: Skin.onHero; font.weight: Font.Bold }
                Icon {
                    id: arrow
                    objectName: card.trend > 0 ? "UpRankChange" : "DownRankChange"
                    visible: card.trend !== 0
                    name: card.trend > 0 ? "arrow_drop_up" : "arrow_drop_down"
                    size: 20
                    color: card.trend > 0 ? Skin.gold : Skin.onHeroMuted
                }
                Label { objectName: "RankingChange"; height: 20; visible: arrow.visible; color: arrow.color; font.pixelSize: Style.caption }
                Icon { name: "chevron_right"; size: 20; color: Skin.onHeroMuted }
            }
        }
    }
    Column {
        id: body
        x: Style.pad
        y: medal.y + medal.height + 10
        width: card.width - 2 * Style.pad
        spacing: 10

        VIPRequirement { titleKey: "VIPClubDepositTitle"; barName: "DepositBarImage"; proportionName: "DepositProportionText" }
        VIPRequirement { titleKey: "VIPClubBetTitle"; barName: "BetBarImage"; proportionName: "BetProportionText" }
        Item {
            width: parent.width
            height: Math.max(hints.height, deposit.height) + 4

            Column {
                id: hints
                anchors.verticalCenter: deposit.verticalCenter
                width: deposit.x - 12
                spacing: 4
                Paragraph { objectName: "RemindText"; color: Skin.onHeroMuted; lineHeight: 1 }
                Paragraph { objectName: "GoToRechargeText"; visible: !card.ranked; textKey: "VIPClubNotRanked"; color: Skin.gold; lineHeight: 1 }
            }
            Button { id: deposit; objectName: "GoToRechargeBtn"; anchors { right: parent.right; verticalCenter: parent.verticalCenter } kind: "gold"; textKey: "Deposit" }
        }
    }
}
