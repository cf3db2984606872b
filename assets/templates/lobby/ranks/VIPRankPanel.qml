import QtQuick
import Scene
import Ui

RankPanel {
    component: "RankUnitVIPRank"
    art: "crown"
    titleKey: "VIPClubRanking"
    headline: Paragraph { textKey: "HomeRankVIPHint"; color: Skin.onHeroMuted; lineHeight: 1 }

    RecyclingList {
        objectName: "VIPRankList"
        width: parent.width
        height: own.visible || invitation.visible ? own.y - 4 : parent.height

        Template { objectName: "RankUnitVIPRankUnit"; VIPRankRow {} }
    }
    VIPRankRow { id: own; objectName: "OwnVIPRank"; y: parent.height - height; width: parent.width; height: 60; visible: false; own: true }
    Rectangle {
        id: invitation
        objectName: "GoToRechargeArea"
        anchors.fill: own
        visible: false
        radius: Style.radius
        color: Skin.accentSoft

        Paragraph { x: 12; width: deposit.x - x - Style.gap; height: parent.height; textKey: "VIPClubNotRanked"; color: Skin.text; lineHeight: 1 }
        Button { id: deposit; objectName: "GoToRechargeBtn"; x: parent.width - width - 6; y: 6; kind: "gold"; textKey: "Deposit" }
    }
}
