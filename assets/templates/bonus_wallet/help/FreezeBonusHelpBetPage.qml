import QtQuick
import Scene
import Ui
import "../../wallet/costs"

SceneObject {
    id: page
    property bool hasCoins: false
    property bool offersAllocation: false
    property alias loading: rates.loading

    component: "FreezeBonusHelpBetPage"
    width: parent.width
    height: column.height

    Column {
        id: column
        width: parent.width
        spacing: 12

        HelpHeading { art: "gem"; titleKey: "PopFreezeBonusHelpBetTitle"; textKey: "PopFreezeBonusHelpBetLead" }
        HelpStep { number: 1; textKey: "PopFreezeBonusHelpSubText1" }
        ExampleBox { ExampleCard { offersCoins: page.hasCoins } }
        HelpStep { number: 2; textName: "HelpSubText" }
        RateTable {
            id: rates
            titleKey: "PopFreezeBonusHelpGameType"
            rateKey: "PopFreezeBonusHelpRate"
            Template { objectName: "RateTemplate"; visible: false; AuditRateRow { height: 38 } }
        }
        HelpStep { number: 3; textKey: "PopFreezeBonusHelpSubText3" }
        AutoArea { visible: page.offersAllocation }
        Paragraph { objectName: "Part5TextObj"; visible: !page.offersAllocation; textKey: "PopFreezeBonusHelpPointsByHand" }
        Button { objectName: "ReferralBtn"; width: parent.width; visible: page.hasCoins; kind: "secondary"; icon: "arrow_forward"; textKey: "PopFreezeBonusHelpReferralTitle" }
    }
}
