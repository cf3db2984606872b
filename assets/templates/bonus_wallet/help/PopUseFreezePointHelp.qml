import QtQuick
import Scene
import Ui

HelpFrame {
    id: help
    // "points", "coins" or "guide"
    property string page: "points"
    property bool offersAllocation: false
    readonly property bool isGuide: page === "guide"

    component: "PopUseFreezePointHelp"
    titleKey: isGuide ? "GuideUseUnlockCoinHelpTitle" : "UseFreezePointHelpTitle"
    foot: Button {
        objectName: "CustomerBtn"
        anchors.fill: parent
        kind: help.isGuide ? "primary" : "secondary"
        icon: help.isGuide ? "group_add" : "support_agent"
        textKey: help.isGuide ? "GuideUseUnlockCoinHelpBtnText" : "PopFreezeBonusHelpCustomerBtn"
    }

    Column {
        objectName: "BonusPointPage"
        width: parent.width
        visible: help.page === "points"
        spacing: 12
        HelpStep { number: 1; textKey: "UseFreezePointHelpPoints" }
        UseFreezeBonusPointHelp {}
    }
    Column {
        objectName: "UnlockCoinPage"
        width: parent.width
        visible: help.page === "coins"
        spacing: 12
        HelpStep { number: 1; textKey: "UseFreezePointHelpCoins" }
        UseFreezeBonusPointHelp { inCoins: true }
    }
    Column {
        objectName: "GuidePage"
        width: parent.width
        visible: help.isGuide
        spacing: 12
        HelpHeading { art: "friends"; titleKey: "PopFreezeBonusHelpReferralTitle"; textKey: "PopFreezeBonusHelpReferralLead" }
        HelpStep { number: 1; textKey: "PopFreezeBonusHelpSubTextR_2" }
        ExampleBox { ExampleCard { objectName: "GuideCard"; offersCoins: true; pointsAtCoins: true } }
    }
    HelpStep { number: 2; textKey: "UseFreezePointHelpComplete" }
    UseFreezePointHelpAnimation {}
    Paragraph { objectName: "SubText" }
    AutoArea { visible: help.offersAllocation }
}
