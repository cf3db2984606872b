import QtQuick
import Scene
import Ui

// The row that a list shows when it has no cards.
SceneObject {
    property alias art: empty.art
    property alias textKey: empty.textKey

    component: "NoCardsCell"

    EmptyState {
        id: empty
        anchors.fill: parent
        Button { objectName: "GoToPromotionsBtn"; anchors.horizontalCenter: parent.horizontalCenter; icon: "group_add"; textKey: "FreezeBonusInviteFriends" }
    }
}
