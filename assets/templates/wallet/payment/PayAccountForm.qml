import QtQuick
import Scene
import Ui
import "../../kit"

SceneObject {
    component: "PayAccountForm"
    width: parent.width
    height: card.height

    PayCard {
        id: card
        Template { objectName: "DepositInputUnitTemplate"; AccountField {} }
    }
}
