import QtQuick
import Scene
import Ui

// The pages of the bonus wallet's help. In C++ it is a Part<HelpPages>.
SceneObject {
    id: pages
    property bool showsReferral: false
    property bool offersAllocation: false

    objectName: "HelpPages"
    component: "HelpPages"
    width: parent.width
    height: showsReferral ? referral.height : bets.height

    FreezeBonusHelpBetPage { id: bets; objectName: "HelpBetPage"; visible: !pages.showsReferral; offersAllocation: pages.offersAllocation }
    FreezeBonusHelpReferralPage { id: referral; objectName: "HelpReferralPage"; visible: pages.showsReferral; offersAllocation: pages.offersAllocation }
}
