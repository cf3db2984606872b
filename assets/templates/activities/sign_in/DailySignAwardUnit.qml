import QtQuick
import Scene
import Ui

// A day of the check-in. status: "locked", "signed", "missed" or "due". The last day of the cycle has a row
// to itself.
SceneObject {
    id: day
    property string status: "locked"
    property string art: "coin"
    property var sprites: ["coin", "coins", "envelope", "wallet", "gem", "gift", "chest_open"]
    property bool wide: false
    readonly property bool due: status === "due"
    readonly property bool missed: status === "missed"

    component: "DailySignAwardUnit"
    height: parent.height
    scale: checkIn.pressed || reSign.pressed ? 0.96 : 1
    Behavior on scale { NumberAnimation { duration: Style.quick } }

    Rectangle {
        anchors.fill: parent
        radius: Style.radius
        border.width: day.due ? 2 : 1
        border.color: day.due || day.wide ? Skin.gold : day.missed ? Skin.warning : day.status === "signed" ? Qt.alpha(Skin.success, 0.5) : Skin.line
        gradient: Gradient {
            GradientStop { position: 0; color: day.due ? Skin.gold : day.status === "signed" ? Skin.surface : Skin.surfaceRaised }
            GradientStop { position: 1; color: day.due ? Skin.goldDeep : day.status === "signed" ? Skin.surface : day.wide ? Skin.accentSoft : Skin.surfaceRaised }
        }
        Shine { visible: day.due }
    }
    Rectangle { anchors.centerIn: icon; width: icon.size + 4; height: width; radius: width / 2; visible: day.due; color: Skin.heroDeep }
    Rays { anchors.centerIn: icon; size: day.height; visible: day.wide && !day.due; turns: false }
    SignAwardIcon {
        id: icon
        x: day.wide ? day.width * 0.68 - size / 2 : (day.width - size) / 2
        y: (day.height - size) / 2
        size: day.wide ? day.height - 20 : day.height - 54
        art: day.art
        due: day.due
        opacity: day.status === "signed" ? 0.55 : 1
    }
    FitLabel {
        id: title
        objectName: "DayText"
        x: day.wide ? Style.margin : 22
        y: day.wide ? day.height / 2 - 32 : 5
        width: day.wide ? icon.x - x : day.width - 2 * x
        height: 20
        horizontalAlignment: day.wide ? Text.AlignLeft : Text.AlignHCenter
        color: day.due ? Skin.onGold : Skin.textMuted
        font { pixelSize: day.wide ? Style.body : Style.caption - 1; weight: Font.DemiBold }
    }
    FitLabel {
        objectName: "MoneyText"
        x: day.wide ? Style.margin : 4
        y: day.wide ? title.y + title.height : day.height - height - 4
        width: day.wide ? icon.x - x : day.width - 2 * x
        height: day.wide ? 42 : 22
        horizontalAlignment: title.horizontalAlignment
        color: day.due ? Skin.onGold : day.status === "signed" ? Skin.textMuted : Skin.money
        font { pixelSize: day.wide ? Style.display + 4 : Style.heading; weight: Font.Black }
    }
    Icon { objectName: "Locked"; anchors { right: parent.right; top: parent.top; margins: 8 } visible: day.status === "locked"; name: "lock"; size: 14; color: Skin.textMuted }
    SignedMark { objectName: "FinishObj"; x: icon.x + icon.size - 14; y: icon.y + icon.size - height; visible: day.status === "signed" }
    ButtonItem { id: checkIn; objectName: "CheckInBtn"; anchors.fill: parent; visible: day.due }
    ButtonItem {
        id: reSign
        objectName: "ReSignBtn"
        anchors.fill: parent
        visible: day.missed
        Rectangle {
            x: icon.x + (icon.size - width) / 2
            y: icon.y + icon.size - height + 1
            width: makeUp.width + 14
            height: 19
            radius: 10
            color: Skin.warning
            Label { id: makeUp; anchors.centerIn: parent; width: Math.min(implicitWidth, day.width - 20); textKey: "PopupSignInReSign"; color: Skin.onStatus; font { pixelSize: Style.tiny; weight: Font.Bold } }
        }
    }
}
