import QtQuick
import Scene
import Ui

WindowFrame {
    title: "Art"
    Flow {
        anchors.fill: parent
        anchors.margins: 10
        spacing: 2
        Repeater {
            model: ["coin", "coins", "gem", "star", "wallet", "ticket", "gift", "chest", "chest_due", "chest_open",
                    "envelope", "envelope_open", "crown", "trophy", "shield", "wheel_pointer", "calendar", "friends",
                    "bell", "empty", "search", "failed"]
            Art { name: modelData; size: 72 }
        }
        Repeater {
            model: 13
            Art { name: "medal"; level: index; size: 72 }
        }
        Art {
            name: "wheel_disc"
            size: 180
            level: 9
            Art { name: "wheel_spot"; size: 180; level: 9; rotation: 20 }
            Art { name: "wheel_rim"; size: 180 }
            Art { name: "wheel_lamps"; size: 180 }
            Art { anchors.centerIn: parent; name: "wheel_hub"; size: 50 }
        }
        Rays {
            size: 180
            turns: false
            Art { anchors.centerIn: parent; name: "gift"; size: 110 }
        }
    }
}
