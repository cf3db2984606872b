import QtQuick
import Scene
import Ui
import "../../kit"

// What waits of this activity's rewards, and its claim. It takes no room while there is none.
SceneObject {
    id: bar

    property bool due: false

    component: "DueRewardBar"
    width: parent.width
    height: due ? claim.height : 0
    visible: due

    ClaimBar { id: claim; captionKey: "ActivityReadyToClaim"; buttonName: "ClaimDueButton"; icon: "redeem" }
}
