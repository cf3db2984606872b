import QtQuick
import Scene
import Ui

// The button of one category, without a face. What lies in it is its face.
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
