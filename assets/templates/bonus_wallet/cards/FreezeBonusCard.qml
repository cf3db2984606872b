import QtQuick
import Scene
import Ui

CardPlate {
    id: card
    property bool offersCoins: false
    property bool offersPoints: false
    property bool offersTip: false
    property bool pointsSuffice: false
    property bool showsFinger: false
    property bool expires: false
    readonly property real timeHeight: expires ? 26 : 0
    readonly property real buttonsHeight: offersCoins || offersPoints ? 56 : 0
    readonly property real buttonWidth: offersCoins && offersPoints ? (face.width - Style.gap) / 2 : face.width

    component: "FreezeBonusCard"
    footHeight: timeHeight + buttonsHeight + (offersTip ? 52 : 0)

    Item {
        y: 8
        width: parent.width
        height: 18
        visible: card.expires
        Icon { anchors.verticalCenter: parent.verticalCenter; name: "schedule"; size: 15; color: time.color }
        CountdownLabel {
            id: time
            objectName: "EffectiveEndTimeText"
            x: 20
            width: parent.width - x
            height: parent.height
            color: secondsLeft <= 2 * 86400 ? Skin.warning : Skin.textMuted
            font { pixelSize: Style.tiny; weight: Font.Normal }
        }
    }
    Button {
        id: coins
        objectName: "RecommendCoinBtn"
        y: card.timeHeight + 12
        width: card.buttonWidth
        height: 44
        visible: card.offersCoins
        kind: card.offersPoints && card.pointsSuffice ? "secondary" : "primary"

        PointingFinger {
            objectName: "FingerImage"
            x: Math.max(-12, (coins.width - coins.textWidth) / 2 - 46)
            anchors.verticalCenter: parent.verticalCenter
            visible: card.showsFinger
            color: coins.ink
        }
    }
    Button {
        objectName: "EffectiveBetBtn"
        anchors.right: parent.right
        y: coins.y
        width: card.buttonWidth
        height: 44
        visible: card.offersPoints
        kind: card.pointsSuffice ? "primary" : "secondary"
        textKey: "FreezeBonusEffectiveBetBtnText"

        Shine { visible: card.pointsSuffice }
        RedPoint { objectName: "RedPointObj"; x: parent.width - 9; y: -2; visible: card.pointsSuffice; ripple: false }
    }
    ButtonItem {
        objectName: "UnlockCoinTip"
        y: card.timeHeight + card.buttonsHeight + 8
        width: parent.width
        height: 44
        visible: card.offersTip
        opacity: pressed ? 0.7 : 1

        Rectangle { anchors.fill: parent; radius: Style.radius; color: Skin.accentSoft }
        Art { x: 8; anchors.verticalCenter: parent.verticalCenter; name: "friends"; size: 30 }
        Label {
            x: 46
            width: parent.width - x - 30
            height: parent.height
            textKey: "FreezeBonusRecommendCoinHelpBtnText"
            wrapMode: Text.Wrap
            font.pixelSize: Style.caption
        }
        Icon { x: parent.width - 28; anchors.verticalCenter: parent.verticalCenter; name: "chevron_right"; size: 20; color: Skin.accent }
    }
}
