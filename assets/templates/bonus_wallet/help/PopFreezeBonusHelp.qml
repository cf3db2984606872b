import QtQuick
import Scene
import Ui

HelpFrame {
    component: "PopFreezeBonusHelp"
    titleKey: "PopFreezeBonusHelpTitle"
    foot: Button { objectName: "CustomerBtn"; anchors.fill: parent; kind: "secondary"; icon: "support_agent"; textKey: "PopFreezeBonusHelpCustomerBtn" }

    HelpPages {}
}
