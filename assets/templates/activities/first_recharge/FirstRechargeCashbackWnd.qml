import QtQuick
import Scene
import Ui
import "../../kit"

ActivityFrame {
    component: "FirstRechargeCashbackWnd"
    hero: offer.hero

    CashbackOffer { id: offer }
}
