import QtQuick
import Scene
import Ui
import "../../kit"

ActivityFrame {
    id: window

    property bool hasTiers: false

    component: "PacketGrabWnd"

    RewardHero { visible: window.hasTiers; art: "envelope_open"; captionKey: "ActivityUpTo"; noteKey: "PacketInEach" }
}
