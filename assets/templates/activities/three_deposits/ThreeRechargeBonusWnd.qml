import QtQuick
import Scene
import Ui
import "../../kit"

ActivityFrame {
    component: "ThreeRechargeBonusWnd"
    data: Item {
        objectName: "PageRect"
        anchors.fill: parent
        Template { objectName: "TermsTemplate"; ThreeRechargeBonusTerms {} }
    }

    Template { objectName: "StageTemplate"; ThreeRechargeStageUnit {} }
}
