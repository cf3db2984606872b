import QtQuick
import Scene
import Ui
import "../payment"

WindowFrame {
    component: "DepositWnd"
    titleKey: "DepositPageTitle"

    HomeButton {}
    DepositPage { objectName: "Page" }
}
