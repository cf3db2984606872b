import QtQuick
import Scene
import Ui
import "../../kit"

PopupFrame {
    id: popup
    component: "PopupFirstRechargeCashback"
    cardWidth: Math.min(width - 2 * Style.pad, 420)

    Column {
        x: -Style.gap
        width: popup.bodyWidth + 2 * Style.gap
        ScrollView {
            width: parent.width
            height: Math.min(implicitHeight, popup.bodyRoom - toggle.height, 560)
            CashbackOffer {}
        }
        HideTodayToggle { id: toggle }
    }
}
