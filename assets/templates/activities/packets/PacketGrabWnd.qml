import QtQuick
import Scene
import Ui
import "../../kit"

ActivityFrame {
    id: window

    property bool hasTiers: false

    component: "PacketGrabWnd"
    hero: offer
    footer: ClaimBar { visible: offer.due; buttonName: "GrabButton"; buttonKey: "PacketClaimReward"; icon: "redeem" }

    RewardHero {
        id: offer

        visible: window.hasTiers
        art: due ? "envelope" : "envelope_open"
        captionKey: "ActivityUpTo"
        noteKey: "PacketInEach"

        HeroCountdown { objectName: "CountdownText" }
    }
}
