import QtQuick
import Scene
import Ui
import "../../kit"

SceneObject {
    id: offer
    objectName: "Offer"
    property bool hasTiers: false

    component: "CashbackOffer"
    width: parent.width
    height: blocks.height

    Column {
        id: blocks
        width: parent.width
        spacing: Style.gap

        RewardHero {
            id: hero
            visible: offer.hasTiers
            art: due ? "chest_due" : "chest"
            CountdownLabel {
                objectName: "CountdownText"
                height: 28
                leftPadding: 30
                rightPadding: 12
                color: Skin.onHero
                font.pixelSize: Style.caption
                Rectangle { z: -1; anchors.fill: parent; radius: 14; color: Skin.heroDeep; border { width: 1; color: Qt.alpha(Skin.gold, 0.35) } }
                Icon { x: 9; anchors.verticalCenter: parent.verticalCenter; name: "schedule"; size: 16; color: Skin.gold }
            }
            ClaimBar { visible: hero.due; icon: "redeem" }
        }
        Template { objectName: "TierTemplate"; RechargeRebateUnit {} }
        EmptyState { objectName: "NoDataObj"; width: parent.width; visible: !offer.hasTiers; textKey: "AccountDetailNoDataActivities" }
    }
}
