import QtQuick
import Scene
import Ui

WindowFrame {
    titleKey: "DepositPageTitle"

    Column {
        x: Style.margin
        y: Style.pad
        width: parent.width - 2 * Style.margin
        spacing: Style.pad

        Repeater {
            model: ["primary", "secondary", "quiet", "danger"]
            Button { width: parent.width; kind: modelData; textKey: "PerRebateWndGetCashbackBtn" }
        }
        Button { width: parent.width; icon: "account_balance_wallet"; textKey: "DepositPageTitle" }
        Button { width: parent.width; textKey: "DepositPageTitle"; interactable: false }
        Button { width: parent.width; busy: true }
        Card {
            width: parent.width
            height: 96
            Label { x: Style.pad; y: Style.pad; textKey: "DoNotShowAgainToday" }
            ProgressBar { x: Style.pad; y: 60; width: parent.width - 2 * Style.pad; value: 0.6 }
        }
        TickButton { checked: true; textKey: "DoNotShowAgainToday" }
        HeroCard {
            width: parent.width
            height: 48
            PageDots { anchors.centerIn: parent; count: 3; page: 1 }
        }
    }
}
