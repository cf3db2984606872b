import QtQuick
import Scene
import Ui
import "../payment"

SceneObject {
    id: page
    component: "DepositPage"
    // "loading", "switching" to another account, "ready" or "unavailable"
    property string phase: "loading"
    property bool hasChannels: false
    // True if the last load of channels or accounts has failed.
    property bool hasFailed: false
    // True if the account's form couldn't be loaded.
    property bool lacksForm: false
    property bool hasVoucher: false
    property bool pointsAtVoucher: false
    readonly property bool showsForm: phase === "ready" || phase === "switching"

    anchors.fill: parent

    Rectangle { anchors.fill: parent; color: Skin.background }
    ScrollView {
        objectName: "MainScrollRect"
        width: parent.width
        height: page.showsForm ? foot.y : page.height

        Column {
            id: body
            readonly property real inner: width - 2 * Style.pad
            x: (parent.width - width) / 2
            width: Math.min(parent.width, Style.pageWidth + 2 * Style.pad)
            bottomPadding: Style.pad

            LastOrderCard { x: Style.pad; width: body.inner }
            Item {
                width: parent.width
                height: 44
                Label { x: Style.pad; width: chat.x - x; height: parent.height; visible: page.hasChannels; textKey: "DepositChannelTitle"; font.weight: Font.DemiBold }
                IconButton { id: chat; objectName: "ChatButton"; x: parent.width - width - 4; height: 44; icon: "support_agent"; color: Skin.accent }
            }
            DepositWayScroll { objectName: "DepositWayScroll"; width: parent.width; visible: page.hasChannels }
            Column {
                x: Style.pad
                width: body.inner
                visible: page.showsForm
                topPadding: 6
                spacing: 12

                PaymentWayScroll { objectName: "PaymentWayScroll"; width: parent.width }
                Column {
                    width: parent.width
                    enabled: page.phase === "ready"
                    opacity: enabled ? 1 : 0.4
                    spacing: 12
                    Behavior on opacity { NumberAnimation { duration: Style.smooth } }

                    PayCard {
                        objectName: "GuestUpgradeTipUnit"
                        Paragraph { textKey: "DepositGuestUpgradeTip"; color: Skin.text }
                        Button { objectName: "GuestUpgradeBtn"; width: parent.width; kind: "secondary"; icon: "verified_user"; textKey: "DepositGuestUpgradeBtn" }
                    }
                    DepositExternalWallet { objectName: "ExternalWallet" }
                    PayAccountForm { objectName: "Form" }
                    PayCard {
                        visible: page.lacksForm
                        Paragraph { textKey: "WithdrawFormFailed"; horizontalAlignment: Text.AlignHCenter }
                        RetryButton { objectName: "RetryFieldsBtn"; width: parent.width }
                    }
                    AmountCard {}
                    Paragraph {
                        objectName: "RecommendWalletText"
                        padding: 10
                        horizontalAlignment: Text.AlignHCenter
                        color: Skin.money
                        font.weight: Font.DemiBold
                        Rectangle { z: -1; anchors.fill: parent; radius: Style.radius; color: Skin.accentSoft }
                    }
                    Grid {
                        id: amounts
                        width: parent.width
                        topPadding: 4
                        // Four columns, unless a single tile would then stand alone in the last row. The
                        // template counts as a child, too.
                        columns: width > 480 && (children.length - 1) % 4 !== 1 ? 4 : 3
                        columnSpacing: Style.gap
                        rowSpacing: 12
                        Template {
                            objectName: "QuickMoneyItemTemplate"
                            QuickAmount { width: (amounts.width + Style.gap) / amounts.columns - Style.gap }
                        }
                    }
                    Column {
                        objectName: "CashVoucherObj"
                        width: parent.width
                        Item {
                            width: parent.width
                            height: 44
                            Label { width: detail.x; height: parent.height; textKey: "CashVoucher"; font.weight: Font.DemiBold }
                            IconButton { id: detail; objectName: "CashVoucherDetailBtn"; x: parent.width - 36; height: 44; icon: "help_outline"; size: 22; color: Skin.textMuted }
                        }
                        DropDownButton {
                            objectName: "CashVoucherOptionBtn"
                            width: parent.width
                            height: 52
                            icon: "confirmation_number"
                            color: page.hasVoucher ? Skin.money : Skin.textMuted
                            frameColor: page.pointsAtVoucher ? Skin.accent : Skin.line
                        }
                    }
                    DepositSummary { objectName: "Summary" }
                    DepositWinPlayer { objectName: "WinPlayers" }
                }
            }
            EmptyState {
                width: parent.width
                height: 340
                visible: page.phase === "unavailable"
                art: "failed"
                textKey: page.hasFailed ? "DepositLoadFailed" : page.hasChannels ? "DepositChannelUnavailable" : "DepositNoChannel"
                RetryButton { objectName: "RetryButton"; anchors.horizontalCenter: parent.horizontalCenter }
            }
        }
    }
    Spinner { anchors.centerIn: parent; visible: page.phase === "loading" || page.phase === "switching"; size: 44 }
    SubmitBar {
        id: foot
        kind: "gold"
        visible: page.showsForm

        // This row stands on the left, where no floating button covers it.
        Row {
            height: 26
            spacing: Style.gap
            Label { height: parent.height; textKey: "MoneyCoinTitle"; color: Skin.textMuted }
            Label { objectName: "TotalMoneyText"; height: parent.height; visible: page.phase === "ready"; color: Skin.money; font { pixelSize: Style.title; weight: Font.Bold } }
        }
    }
}
