import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    component: "PopupAutoAllcationSetting"
    titleKey: "AutoAllocationTitle"

    Column {
        width: popup.bodyWidth
        spacing: 12
        Paragraph { textKey: "AutoAllocationExplained"; horizontalAlignment: Text.AlignHCenter }
        AllocationSwitch { objectName: "AduitSwitch"; art: "gem"; titleKey: "FreezeBonusBetPoints"; hintKey: "AutoAllocationPointsHint" }
        AllocationSwitch { objectName: "UnlockCoinSwitch"; visible: false; art: "coins"; titleKey: "FreezeBonusUnlockCoins"; hintKey: "AutoAllocationCoinsHint" }
        Button { objectName: "SaveBtn"; width: parent.width; textKey: "AutoAllocationSave" }
    }
}
