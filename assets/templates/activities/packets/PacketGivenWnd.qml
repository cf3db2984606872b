import QtQuick
import Scene
import Ui
import "../../kit"

ActivityFrame {
    id: window

    property bool hasTiers: false

    component: "PacketGivenWnd"
    hero: offer
    footer: ClaimBar { visible: offer.due; buttonName: "ClaimRewardButton"; buttonKey: ""; icon: "redeem" }

    RewardHero { id: offer; visible: window.hasTiers; art: due ? "envelope" : "envelope_open"; captionKey: "ActivityUpTo"; noteKey: "PacketInEach" }
    TierTable { objectName: "Tiers"; visible: window.hasTiers }
}
