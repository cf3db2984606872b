import QtQuick
import Scene
import Ui
import "../../kit"

ActivityFrame {
    component: "FirstRechargeCashbackWnd"

    CashbackOffer {}
}
