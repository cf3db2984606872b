import QtQuick
import Scene
import Ui
import "../../kit"
import "../rewards"

ActivityFrame {
    id: window

    property bool hasSummary: false

    component: "DailyLossCompensationWnd"
    hero: offer.hero
    footer: DueRewardBar { objectName: "Due" }

    DailyLossOffer { id: offer }
    TermsCard {
        visible: window.hasSummary
        titleKey: "DailyLossSummaryTitle"
        icon: "shield"

        Paragraph { objectName: "SummaryText" }
        Row {
            width: parent.width
            spacing: Style.gap

            DailyLossFigure { captionKey: "DailyLossTodayLoss"; valueName: "TodayLossText"; share: 0.37 }
            DailyLossFigure { captionKey: "DailyLossRatio"; valueName: "TagText"; share: 0.26; ink: Skin.accent }
            DailyLossFigure { captionKey: "DailyLossMaxRefund"; valueName: "MaxRefundText"; share: 0.37; ink: Skin.money }
        }
    }
}
