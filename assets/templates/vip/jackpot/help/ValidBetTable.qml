import QtQuick
import Scene
import Ui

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
            ValidBetColumns {}
        }
    }
}
