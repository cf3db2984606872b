import QtQuick
import Scene
import Ui

SceneObject {
    id: panel
    property bool failed: false

    component: "JackpotTaskProgressWnd"
    height: column.height

    Column {
        id: column
        width: parent.width

        JackpotHeading { art: "coins"; textKey: "JackpotExchangeTitle" }
        JackpotCard {
            JackpotFailure { visible: panel.failed }
            RedeemOffer { objectName: "RedeemOffer"; width: parent.width; visible: false }
            TaskProgress { objectName: "TaskProgress"; width: parent.width; visible: false }
        }
    }
}
