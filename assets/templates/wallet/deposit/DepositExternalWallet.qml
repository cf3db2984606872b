import QtQuick
import Scene
import Ui
import "../payment"

SceneObject {
    id: wallet
    component: "DepositExternalWallet"
    property bool refreshing: false
    property bool linked: true
    width: parent.width
    height: card.height

    PayCard {
        id: card
        Item {
            width: parent.width
            height: Math.max(Style.touch, words.height)

            Art { name: "wallet"; size: Style.touch }
            Column {
                id: words
                x: Style.touch + 12
                anchors.verticalCenter: parent.verticalCenter
                width: refresh.x - x
                Label { width: parent.width; textKey: "DepositExternalWalletBalance"; color: Skin.textMuted; font.pixelSize: Style.caption }
                Label { objectName: "ExternalWalletBalanceText"; visible: wallet.linked; color: Skin.money; font { pixelSize: Style.title; weight: Font.Bold } }
                Paragraph { visible: !wallet.linked; textKey: "WithdrawWalletNotBound"; color: Skin.text; font.pixelSize: Style.body }
            }
            IconButton { id: refresh; objectName: "ExternalWalletBalanceRefreshButton"; anchors.right: parent.right; visible: !wallet.refreshing; icon: "refresh"; color: Skin.accent }
            Spinner { anchors.centerIn: refresh; visible: wallet.refreshing; size: 24 }
        }
        Button { objectName: "ExternalWalletGoToButton"; width: parent.width; kind: wallet.linked ? "secondary" : "primary"; icon: "open_in_new" }
    }
}
