import QtQuick
import Scene
import Ui

WindowFrame {
    id: page
    component: "VIPLvevlBonusPage"
    property string playerIcon: ""
    property bool empty: false
    titleKey: "VIPClubLevelRewardsTitle"

    TabBar { id: tabs; objectName: "TabGroup"; anchors.horizontalCenter: parent.horizontalCenter; y: 12; width: Math.min(parent.width - 2 * Style.pad, Style.pageWidth) }
    ScrollView {
        anchors { top: tabs.bottom; topMargin: 12; bottom: parent.bottom }
        width: parent.width
        Column {
            x: tabs.x
            width: tabs.width
            spacing: Style.gap
            bottomPadding: 88
            Template { objectName: "PanelTemplate"; VIPLevelBonusBonus { width: tabs.width; playerIcon: page.playerIcon } }
        }
    }
    EmptyState { anchors.fill: parent; visible: page.empty }
}
