import QtQuick
import Scene
import Ui

WindowFrame {
    component: "VIPClubWnd"
    titleKey: "VIPClubWndTitle"

    VIPClubPage { objectName: "VipClubPage"; spinnerOffset: -Style.barHeight / 2 }
}
