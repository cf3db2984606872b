import QtQuick
import Scene
import Ui
import "../../account/personal"

SceneObject {
    component: "PopupValidBetInfo"
    width: parent.width
    height: card.height
    visible: false

    Template { objectName: "PoppValidContent"; JackpotHelpUnit {} }
    JackpotHelpCard {
        id: card
        titleKey: "JackpotHelpEarning"

        Column {
            objectName: "RowParent"
            width: parent.width
            Row {
                width: parent.width
                JackpotColumnTitle { width: parent.width / 3; textKey: "PopupGameType" }
                JackpotColumnTitle { width: parent.width / 3; horizontalAlignment: Text.AlignHCenter; textKey: "PopupValidBet" }
                JackpotColumnTitle { width: parent.width / 3; horizontalAlignment: Text.AlignRight; textKey: "PopupFeedback" }
            }
        }
    }
}
