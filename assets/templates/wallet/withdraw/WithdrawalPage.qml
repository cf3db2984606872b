import QtQuick
import Scene
import Ui
import "../deposit"
import "../payment"

SceneObject {
    id: page
    component: "WithdrawalPage"
    property string phase: "loading"
    property string formPhase: "loading"
    // True if the reminder of open turnover stands in place of the amount.
    property bool blocked: false
    property bool decided: false
    property bool sending: false
    readonly property bool ready: phase === "ready"

    anchors.fill: parent

    IconButton { objectName: "ChatButton"; x: parent.width - width - 4; y: -(Style.barHeight + height) / 2; icon: "support_agent"; color: Skin.accent }
    ScrollView {
        objectName: "MainScroll"
        width: parent.width
        height: page.blocked ? page.height : foot.y
        visible: page.ready

        Column {
            id: body
            readonly property real inner: width - 2 * Style.pad
            x: (parent.width - width) / 2
            width: Math.min(parent.width, Style.pageWidth + 2 * Style.pad)
            topPadding: Style.pad
            bottomPadding: Style.barHeight
            spacing: 12

            WithdrawBalance { x: Style.pad; width: body.inner }
            PayCard {
                x: Style.pad
                width: body.inner
                visible: page.decided
                color: Qt.tint(Skin.surface, Qt.alpha(Skin.accent, 0.08))
                border.color: Qt.alpha(Skin.accent, 0.5)

                Row {
                    spacing: 12
                    Icon { name: "history"; color: Skin.accent }
                    Paragraph { width: body.inner - 2 * Style.pad - 36; textKey: "WithdrawalDecided"; color: Skin.text; font.weight: Font.DemiBold }
                }
                Button { objectName: "TransactionsBtn"; width: parent.width; kind: "secondary"; icon: "receipt_long"; textKey: "AccountDetailWndTitle" }
            }
            WithdrawReminder { objectName: "Reminder"; x: Style.pad; width: body.inner }
            WithdrawalChannelMenu { objectName: "ChannelMenu"; width: parent.width }
            Column {
                x: Style.pad
                width: body.inner
                spacing: 12

                WithdrawAmountEntry { objectName: "AmountEntry"; visible: !page.blocked }
                Paragraph { objectName: "Tips"; textKey: "WithdrawDepositFirstTips" }
                WithdrawalHOBMode { objectName: "WithdrawalHOBMode"; visible: false }
                WithdrawAccountForm { objectName: "AccountForm" }
                Card {
                    width: parent.width
                    height: 120
                    visible: page.formPhase === "loading"
                    Spinner { anchors.centerIn: parent }
                }
                PayCard {
                    visible: page.formPhase === "failed"
                    Paragraph { textKey: "WithdrawFormFailed"; horizontalAlignment: Text.AlignHCenter }
                    RetryButton { objectName: "RetryFieldsBtn"; width: parent.width }
                }
                WithdrawPreview { objectName: "ResultObj"; visible: !page.blocked }
                DepositWinPlayer { objectName: "WinPlayers" }
            }
        }
    }
    SubmitBar {
        id: foot
        visible: page.ready && !page.blocked

        Item {
            width: parent.width
            height: 38
            Column {
                anchors.verticalCenter: parent.verticalCenter
                width: total.x - Style.gap
                Label { width: parent.width; textKey: "WithdrawGetAmount"; font.weight: Font.DemiBold }
                FitLabel { objectName: "CostsText"; width: parent.width; visible: text !== ""; color: Skin.textMuted; font.pixelSize: Style.tiny }
            }
            Label { id: total; objectName: "GetAmountText"; anchors.right: parent.right; height: parent.height; color: Skin.money; font { pixelSize: text.length > 13 ? Style.heading : 24; weight: Font.Bold } }
        }
    }
    Spinner { anchors.centerIn: parent; visible: page.phase === "loading"; size: 44 }
    EmptyState {
        anchors.fill: parent
        visible: page.phase === "failed" || page.phase === "empty"
        art: page.phase === "failed" ? "failed" : "empty"
        textKey: page.phase === "failed" ? "WithdrawLoadFailed" : "WithdrawNoChannel"
        RetryButton { objectName: "RetryBtn"; anchors.horizontalCenter: parent.horizontalCenter }
    }
    // This shield keeps the player from changing anything while the order is being sent.
    SceneObject { anchors.fill: parent; shield: true; visible: page.sending }
}
