import QtQuick
import Scene
import Ui
import "../../kit"

SceneObject {
    id: offer
    objectName: "Offer"
    property bool hasTiers: false
    property alias hero: hero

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
            HeroCountdown { objectName: "CountdownText" }
            ClaimBar { visible: hero.due; icon: "redeem" }
            ClaimBar { visible: !hero.due; buttonName: "DepositButton"; buttonKey: ""; icon: "add_circle" }
        }
        Template { objectName: "TierTemplate"; RechargeRebateUnit {} }
        EmptyState { objectName: "NoDataObj"; width: parent.width; visible: !offer.hasTiers; textKey: "AccountDetailNoDataActivities" }
    }
}
