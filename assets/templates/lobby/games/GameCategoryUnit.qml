import QtQuick
import Scene
import Ui

// The button of a game category. It draws nothing itself: what lies in it is its look.
SceneObject {
    id: entry

    // Set by the component.
    property string code: ""
    readonly property string art: ({ trialplay: "ticket", RECOMMEND: "star", COLLECTION: "gem" })[code] ?? ""
    readonly property bool hasOwnIcon: art !== ""
    readonly property alias pressed: button.pressed
    default property alias face: button.data

    component: "GameCategoryUnit"

    ButtonItem { id: button; objectName: "CategoryButton"; anchors.fill: parent; scale: pressed ? 0.94 : 1 }
}
