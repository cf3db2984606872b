import QtQuick
import Scene
import Ui
import "../payment"

SceneObject {
    id: wallet
    component: "WithdrawalHOBMode"
    property bool bound: false
    property bool checking: false

    width: parent.width
    height: card.height

    PayCard {
        id: card

        Item {
            width: parent.width
            height: Math.max(Style.touch, words.height)

            RemotePicture { objectName: "BOHIcon"; width: Style.touch; height: width; radius: 12; plate: false; failIcon: "payments"; fillMode: Picture.Fit }
            Column {
                id: words
                x: Style.touch + 12
                anchors.verticalCenter: parent.verticalCenter
                width: sign.x - x - Style.gap
                Label { objectName: "WalletName"; width: parent.width; font { pixelSize: Style.heading; weight: Font.DemiBold } }
                Paragraph { textKey: wallet.checking ? "WithdrawWalletChecking" : wallet.bound ? "WithdrawWalletBound" : "WithdrawWalletNotBound" }
            }
            Icon {
                id: sign
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                visible: !wallet.checking
                name: wallet.bound ? "verified" : "link_off"
                color: wallet.bound ? Skin.success : Skin.warning
            }
            Spinner { anchors.centerIn: sign; visible: wallet.checking; size: 24 }
        }
        Button { objectName: "ViewButton"; width: parent.width; visible: wallet.bound; kind: "secondary"; icon: "open_in_new"; textKey: "Check" }
        Button { objectName: "BindButton"; width: parent.width; visible: !wallet.bound && !wallet.checking; icon: "open_in_new"; textKey: "WithdrawBindAccount" }
    }
}
