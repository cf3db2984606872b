import QtQuick
import Scene
import Ui

// A chest above its point of the bar, which is its parent.
SceneObject {
    id: milestone
    property int index: 0
    property int count: 1
    property string status: "locked"
    property string art: "chest"
    property var sprites: ["chest"]
    readonly property bool due: status === "due" || status === "missed"

    component: "CumulateAwardUnit"
    x: parent ? parent.width * (index + 1) / Math.max(1, count) - width / 2 : 0
    y: -48
    z: bubble.visible ? 1 : 0
    width: parent ? Math.max(44, Math.min(64, parent.width / Math.max(1, count))) : 44
    height: 80

    UIButtonLongPress {
        id: button
        objectName: "MilestoneBtn"
        anchors.fill: parent
        holdTime: 0.25
        SignAwardIcon {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 44 - size
            size: Math.min(44, milestone.width - 4)
            scale: button.pressed ? 0.92 : milestone.due ? 1.1 : 1
            art: milestone.due ? "chest_due" : milestone.status === "signed" ? "chest_open" : milestone.art
            due: milestone.due
            opacity: milestone.status === "signed" ? 0.5 : 1
        }
    }
    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 45
        width: 14
        height: 14
        radius: 7
        color: milestone.due ? Skin.gold : Skin.heroDeep
        border { width: 2; color: milestone.due ? Skin.onHero : Skin.onHeroMuted }
        SignedMark { objectName: "CheckinObj"; anchors.centerIn: parent; scale: 0.85; visible: milestone.status === "signed" }
    }
    FitLabel {
        objectName: "DayText"
        x: 3
        y: 62
        width: parent.width - 2 * x
        height: 18
        horizontalAlignment: Text.AlignHCenter
        color: milestone.due ? Skin.gold : Skin.onHeroMuted
        font { pixelSize: Style.tiny; weight: Font.DemiBold }
    }
    Rectangle {
        id: bubble
        objectName: "BubbleBox"
        x: milestone.index + 1 === milestone.count ? Math.min((parent.width - width) / 2, parent.width - width) : (parent.width - width) / 2
        y: -height - 4
        width: amount.width + Style.margin
        height: 30
        radius: Style.radiusSmall
        visible: false
        color: Skin.gold
        Rectangle { x: milestone.width / 2 - bubble.x - 5; y: parent.height - 6; width: 10; height: 10; rotation: 45; color: Skin.gold }
        Label { id: amount; objectName: "MoneyText"; anchors.centerIn: parent; color: Skin.onGold; font.weight: Font.Black }
    }
}
