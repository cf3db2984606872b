import QtQuick
import Scene
import Ui

// One of the ways on from the wallet's hero card.
ButtonItem {
    id: action
    property alias icon: sign.name
    property alias textKey: label.textKey
    property bool spins: false

    height: 56
    opacity: pressed ? 0.6 : 1

    Icon {
        id: sign
        y: 6
        anchors.horizontalCenter: parent.horizontalCenter
        size: 22
        color: Skin.gold
        AutoRotate { visible: action.spins; speed: -72 }
    }
    FitLabel {
        id: label
        x: 2
        y: 30
        width: parent.width - 4
        height: 20
        horizontalAlignment: Text.AlignHCenter
        color: Skin.onHero
        font { pixelSize: Style.caption; weight: Font.DemiBold }
    }
}
