import QtQuick
import Scene
import Ui

// The claim of a daily award, on a hero card, in its three states: "due", "received" and "none".
Item {
    id: claim
    property string status: "none"
    property string noneKey: "AwardNothingToClaim"

    height: Style.touch

    Button { objectName: "ReceiveBtn"; anchors.fill: parent; visible: claim.status === "due"; kind: "gold"; textKey: "Receive"; Shine {} }
    Rectangle {
        anchors.fill: parent
        visible: claim.status !== "due"
        radius: Style.radius
        color: Qt.alpha(Skin.heroDeep, 0.6)
        border.color: Qt.alpha(Skin.onHeroMuted, 0.35)
        Row {
            anchors.centerIn: parent
            spacing: 6
            Icon { anchors.verticalCenter: parent.verticalCenter; name: claim.status === "received" ? "check_circle" : "schedule"; size: 20; color: Skin.onHeroMuted }
            FitLabel {
                width: Math.min(implicitWidth, claim.width - 42)
                textKey: claim.status === "received" ? "CouponItemReceived" : claim.noneKey
                color: Skin.onHeroMuted
                font.weight: Font.DemiBold
            }
        }
    }
    ButtonItem { objectName: "NoReceiveBtn"; anchors.fill: parent; visible: claim.status === "received" }
}
