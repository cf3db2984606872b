import QtQuick
import Scene
import Ui
import "../../kit"
import "../records"
import "../rewards"

ActivityFrame {
    id: window
    property string status: "none"

    component: "ProfitLossWnd"
    hero: award
    footer: DueRewardBar { objectName: "Due" }

    RewardHero {
        id: award
        captionKey: "ProfitLossWndToday"
        art: window.status === "due" ? "chest_due" : window.status === "received" ? "chest_open" : "shield"
        Row {
            width: parent.width
            spacing: Style.gap
            AwardClaimButton { width: parent.width * 0.58; status: window.status; noneKey: "ProfitLossWndNothingFromYesterday" }
            Button { objectName: "HistoryBonusBtn"; width: parent.width * 0.42 - Style.gap; kind: "secondary"; icon: "history"; textKey: "WeekLossHistory" }
        }
    }
    RunningAward { captionKey: "ProfitLossWndTomorrow"; amountName: "TomorrowMoneyText"; noteName: "TodayLossText" }
    TierTable { objectName: "Tiers"; firstShare: 1.5 }
    TermsCard {
        Paragraph { textKey: "ProfitLossWndDetailOne" }
        Paragraph { objectName: "DetailTwoText" }
    }
}
