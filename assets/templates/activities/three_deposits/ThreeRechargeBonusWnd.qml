import QtQuick
import Scene
import Ui
import "../../kit"
import "../rewards"

ActivityFrame {
    id: window
    property bool ahead: false
    property bool hasTotal: false

    component: "ThreeRechargeBonusWnd"
    hero: offer
    footer: [
        DueRewardBar { objectName: "Due" },
        ClaimBar { visible: window.ahead; buttonName: "DepositBtn"; buttonKey: "DayFirstRechargeWndDepositBtn"; icon: "add_circle" }
    ]
    data: Item {
        objectName: "PageRect"
        anchors.fill: parent
        Template { objectName: "TermsTemplate"; ThreeRechargeBonusTerms {} }
    }

    RewardHero { id: offer; visible: window.ahead && window.hasTotal; art: "gift"; captionKey: "ActivityUpTo"; noteKey: "ThreeRechargeTotal" }
    Template { objectName: "StageTemplate"; ThreeRechargeStageUnit {} }
}
