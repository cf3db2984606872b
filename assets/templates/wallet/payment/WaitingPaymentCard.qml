import QtQuick
import Scene
import Ui

SceneObject {
    id: waiting
    component: "WaitingPaymentCard"
    property bool hasArrived: false
    property bool hasCode: false
    readonly property color ink: hasArrived ? Skin.success : Skin.warning

    width: parent.width
    height: card.y + card.height

    PayCard {
        id: card
        y: Style.pad
        color: Qt.tint(Skin.surface, Qt.alpha(waiting.ink, 0.08))
        border.color: Qt.alpha(waiting.ink, 0.5)

        Item {
            width: parent.width
            height: Math.max(words.height, 36)

            Icon { id: sign; anchors.verticalCenter: parent.verticalCenter; name: waiting.hasArrived ? "check_circle" : "hourglass_top"; size: 28; color: waiting.ink }
            Column {
                id: words
                anchors.verticalCenter: parent.verticalCenter
                x: sign.width + 12
                width: dismiss.x - x
                spacing: 2
                Paragraph { objectName: "WaitingAmountText"; lineHeight: 1; color: Skin.text; font { pixelSize: Style.heading; weight: Font.DemiBold } }
                Paragraph { objectName: "WaitingOrderText"; lineHeight: 1; font.pixelSize: Style.caption }
            }
            IconButton { id: dismiss; objectName: "DismissBtn"; x: parent.width - width + 12; anchors.verticalCenter: parent.verticalCenter; icon: "close"; size: 20; color: Skin.textMuted }
        }
        Item {
            width: parent.width
            height: pay.height
            visible: !waiting.hasArrived
            Button {
                id: pay
                objectName: "PayBtn"
                width: parent.width - (copy.visible ? copy.width + Style.gap : 0)
                icon: waiting.hasCode ? "qr_code" : "open_in_new"
                textKey: waiting.hasCode ? "DepositShowPayCode" : "DepositOpenPayPage"
            }
            IconButton { id: copy; objectName: "CopyAddressBtn"; x: parent.width - width; anchors.verticalCenter: parent.verticalCenter; visible: !waiting.hasCode; icon: "content_copy"; color: Skin.accent }
        }
    }
}
