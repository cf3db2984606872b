import QtQuick
import Scene
import Ui

RewardFrame {
    component: "PopActivityAward"

    Item {
        width: parent.width
        height: 150
        Rays { anchors.centerIn: parent }
        Art { anchors.centerIn: parent; name: "coins"; size: 140 }
    }
    HeroParagraph { objectName: "ContentText"; color: Skin.onHero; font.pixelSize: Style.heading; font.weight: Font.DemiBold }
    Button { objectName: "ConfirmBtn"; width: parent.width; kind: "gold"; textKey: "Confirm"; Shine {} }
}
