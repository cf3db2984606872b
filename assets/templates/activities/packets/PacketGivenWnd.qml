import QtQuick
import Scene
import Ui
import "../../kit"

ActivityFrame {
    id: window

    property bool hasTiers: false

    component: "PacketGivenWnd"
    footer: ClaimBar { visible: hero.due; buttonName: "ClaimRewardButton"; buttonKey: ""; icon: "redeem" }

    RewardHero { id: hero; visible: window.hasTiers; art: due ? "envelope" : "envelope_open"; captionKey: "ActivityUpTo"; noteKey: "PacketInEach" }
    TierTable { objectName: "Tiers"; visible: window.hasTiers }
}
