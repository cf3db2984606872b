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
    HeroParagraph {
        objectName: "ContentText"
        lineHeight: 1
        color: Skin.onHero
        font { pixelSize: text.length > 10 ? Style.display : 40; weight: Font.Bold }
    }
    Button { objectName: "ConfirmBtn"; width: parent.width; kind: "gold"; textKey: "Confirm"; Shine {} }
}
