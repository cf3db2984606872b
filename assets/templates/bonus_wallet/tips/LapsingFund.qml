import QtQuick
import Scene
import Ui

// Tells how much of one fund lapses today. It takes no room without an amount.
Rectangle {
    property alias art: picture.name
    property alias titleKey: title.textKey
    property alias amountName: amount.objectName
    readonly property bool hasAmount: amount.text !== ""

    width: parent.width
    height: 58
    visible: hasAmount
    radius: Style.radius
    color: Qt.alpha(Skin.heroDeep, 0.6)

    Art { id: picture; x: 10; anchors.verticalCenter: parent.verticalCenter; size: 42 }
    Label { id: title; x: 62; y: 5; width: parent.width - x - Style.gap; height: 18; color: Skin.onHeroMuted; font.pixelSize: Style.caption }
    FitLabel {
        id: amount
        x: 62
        y: 23
        width: title.width
        height: 30
        color: Skin.gold
        font { pixelSize: Style.title + 4; weight: Font.Bold }
        minimumPixelSize: Style.caption
    }
}
