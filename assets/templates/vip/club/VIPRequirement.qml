import QtQuick
import Scene
import Ui

// A bar that shows how much of a requirement for the next grade is done. Hidden while it has no figures.
Item {
    property alias titleKey: title.textKey
    property alias barName: bar.objectName
    property alias proportionName: proportion.objectName
    width: parent.width
    height: 34
    visible: proportion.text !== ""

    Label { id: title; width: proportion.x - Style.gap; height: 20; color: Skin.onHeroMuted; font.pixelSize: Style.caption }
    Label { id: proportion; anchors.right: parent.right; height: 20; color: Skin.onHero; font { pixelSize: Style.caption; weight: Font.DemiBold } }
    FillItem {
        id: bar
        y: 24
        width: parent.width
        height: 10
        Rectangle { anchors.fill: parent; radius: 5; color: Qt.alpha(Skin.onHero, 0.16) }
        Rectangle {
            width: Math.max(height, parent.width * bar.value)
            height: parent.height
            visible: bar.value > 0
            radius: 5
            gradient: Gradient {
                orientation: Gradient.Horizontal
                GradientStop { position: 0; color: Skin.goldDeep }
                GradientStop { position: 1; color: Skin.gold }
            }
        }
    }
}
