import QtQuick
import Scene
import Ui
import "../../assets/templates/kit"

ActivityFrame {
    component: "SampleActivityWnd"
    footer: Button { width: parent.width; kind: "gold"; textKey: "Confirm" }

    HeroCard {
        width: parent.width
        height: 96
        Art { x: Style.pad; anchors.verticalCenter: parent.verticalCenter; name: "chest_due"; size: 72 }
        Label { objectName: "OwnText"; x: 104; width: parent.width - x; height: parent.height; color: Skin.onHero; font.pixelSize: Style.heading }
    }
}
