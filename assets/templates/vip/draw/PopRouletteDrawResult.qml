import QtQuick
import Scene
import Ui
import "../../kit"

RewardFrame {
    id: popup
    component: "PopRouletteDrawResult"
    titleKey: celebrates ? "RouletteWndWinning" : "RouletteWndUnfortunately"

    Item {
        width: parent.width
        height: 150
        Rays { anchors.centerIn: parent; size: 230; visible: popup.celebrates }
        RewardIcon { objectName: "RewardIcon"; anchors.centerIn: parent; size: 136 }
    }
    HeroParagraph { objectName: "RewardContentText"; color: Skin.onHero; font { pixelSize: Style.title; weight: Font.Bold } }
    HeroParagraph { objectName: "ExplanationText" }
    HeroParagraph { visible: !popup.celebrates; textKey: "RouletteWndEncourage" }
    Button { id: toCoupons; objectName: "GoToGiftVoucherBtn"; width: parent.width; visible: false; kind: "gold"; textKey: "GoToVouchersBtn" }
    Button { objectName: "ConfirmBtn"; width: parent.width; kind: toCoupons.visible ? "secondary" : "gold"; textKey: "Confirm" }
}
