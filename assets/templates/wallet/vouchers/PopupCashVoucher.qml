import QtQuick
import Scene
import Ui
import "../../kit"

RewardFrame {
    id: popup
    component: "PopupCashVoucher"
    titleKey: "CongratulationsGet"

    ButtonItem { objectName: "BackgroundButton"; parent: popup; anchors.fill: parent; z: -1 }
    Item {
        width: parent.width
        height: 160
        Rays { anchors.centerIn: parent; size: 240 }
        Art { anchors.centerIn: parent; name: "ticket"; size: 150 }
    }
    HeroParagraph { objectName: "ContentText"; color: Skin.onHero; font { pixelSize: Style.display - 2; weight: Font.Black } }
    HeroParagraph { textKey: "CashVoucherUse" }
    Button { objectName: "ConfirmBtn"; width: parent.width; kind: "gold"; textKey: "Confirm"; Shine {} }
}
