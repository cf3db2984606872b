import QtQuick
import Scene
import Ui

SceneObject {
    id: last
    component: "LastOrderCard"
    property string way: "page"
    readonly property var look: ({
        code: { icon: "qr_code", textKey: "DepositShowPayCode" },
        page: { icon: "open_in_new", textKey: "DepositOpenPayPage" },
        transactions: { icon: "receipt_long", textKey: "AccountDetailWndTitle" },
        arrived: { icon: "", textKey: "" }
    })[way]
    readonly property bool arrived: way === "arrived"
    readonly property color ink: arrived ? Skin.success : Skin.accent

    width: parent.width
    height: card.y + card.height

    PayCard {
        id: card
        y: Style.pad
        color: Qt.tint(Skin.surface, Qt.alpha(last.ink, 0.08))
        border.color: Qt.alpha(last.ink, 0.5)

        Item {
            width: parent.width
            height: Math.max(words.height, 36)

            Icon { id: sign; anchors.verticalCenter: parent.verticalCenter; name: last.arrived ? "check_circle" : "history"; size: 28; color: last.ink }
            Column {
                id: words
                anchors.verticalCenter: parent.verticalCenter
                x: sign.width + 12
                width: dismiss.x - x
                spacing: 2
                Paragraph { objectName: "LastOrderAmountText"; lineHeight: 1; color: Skin.text; font { pixelSize: Style.heading; weight: Font.DemiBold } }
                Paragraph { objectName: "LastOrderText"; lineHeight: 1; font.pixelSize: Style.caption }
                Paragraph { objectName: "LastOrderHint"; lineHeight: 1; color: Skin.text; font.pixelSize: Style.caption }
            }
            IconButton { id: dismiss; objectName: "DismissBtn"; x: parent.width - width + 12; anchors.verticalCenter: parent.verticalCenter; icon: "close"; size: 20; color: Skin.textMuted }
        }
        Item {
            visible: !last.arrived
            width: parent.width
            height: pay.height
            Button {
                id: pay
                objectName: "PayBtn"
                width: parent.width - (copy.visible ? copy.width + Style.gap : 0)
                icon: last.look.icon
                textKey: last.look.textKey
            }
            IconButton { id: copy; objectName: "CopyAddressBtn"; x: parent.width - width; anchors.verticalCenter: parent.verticalCenter; visible: last.way === "page"; icon: "content_copy"; color: Skin.accent }
        }
    }
}
