import QtQuick
import Scene
import Ui

// The tab of one of the three wheels, on the rich card.
ButtonItem {
    id: tab
    property bool selected: false
    property alias art: sign.name
    property alias textKey: label.textKey
    height: Style.touch
    scale: pressed ? 0.96 : 1

    Rectangle {
        anchors { fill: parent; margins: 4 }
        visible: tab.selected
        radius: Style.radius - 4
        gradient: Gradient {
            GradientStop { position: 0; color: Skin.gold }
            GradientStop { position: 1; color: Skin.goldDeep }
        }
    }
    Row {
        anchors.centerIn: parent
        spacing: 4
        Art { id: sign; anchors.verticalCenter: parent.verticalCenter; size: 22; level: 2 }
        FitLabel {
            id: label
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(implicitWidth, tab.width - 40)
            color: tab.selected ? Skin.onGold : Skin.onHero
            font { pixelSize: Style.caption + 1; weight: Font.DemiBold }
        }
    }
}
