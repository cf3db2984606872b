import QtQuick
import Scene
import Ui
import "../../kit"
import "../rewards"

ActivityFrame {
    id: window
    property bool hasTiers: false
    property bool made: false

    component: "DayFirstRechargeWnd"
    hero: offer
    footer: [
        DueRewardBar { id: reward; objectName: "Due" },
        ClaimBar { kind: reward.due ? "secondary" : "gold"; buttonName: "DepositBtn"; buttonKey: "DayFirstRechargeWndDepositBtn"; icon: "add_circle" }
    ]

    RewardHero { id: offer; visible: window.hasTiers; art: "calendar"; captionKey: window.made ? "DayFirstRechargeWndTomorrow" : "ActivityUpTo"; noteKey: "DayFirstRechargeWndSubTitle" }
    TierTable { objectName: "Tiers"; visible: window.hasTiers; firstShare: 2.5 }
    TermsCard {
        visible: window.hasTiers
        Paragraph { objectName: "ConditionsText" }
        Paragraph { objectName: "CompletConditionsText" }
        Paragraph { objectName: "OnlyAccountText"; textKey: "DayFirstRechargeWndOnlyAccount" }
    }
    EmptyState { width: parent.width; visible: !window.hasTiers; textKey: "AccountDetailNoDataActivities" }
}
