import QtQuick
import Scene
import Ui
import "../../kit"

WindowFrame {
    component: "VIPClubWnd"
    titleKey: "VIPClubWndTitle"

    Rectangle { width: parent.width; height: menu.height; color: Skin.surface }
    ActivityMenu { id: menu; objectName: "ActivityMenu"; width: parent.width }
    VIPClubPage { objectName: "VipClubPage"; anchors.topMargin: menu.height }
}
