import QtQuick
import Scene
import Ui
import "../../kit"

// The unclaimed rewards of an activity, with the button that claims them. It takes no room while there are
// none.
SceneObject {
    id: bar

    property bool due: false

    component: "DueRewardBar"
    width: parent.width
    height: due ? claim.height : 0
    visible: due

    ClaimBar { id: claim; captionKey: "ActivityReadyToClaim"; buttonName: "ClaimDueButton"; icon: "redeem" }
}
