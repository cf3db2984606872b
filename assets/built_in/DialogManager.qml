import QtQuick
import Scene

// The layers of the popup manager, from the bottom up. The loading overlay lies between the popups and the
// top layers.
SceneObject {
    component: "DialogManager"
    anchors.fill: parent

    Item {
        objectName: "FloatingRect"
        anchors.fill: parent

        Item { objectName: "FloatingButtonsRoot"; anchors.fill: parent }
    }
    Item { objectName: "FloatingActionButtonRect"; anchors.fill: parent }
    Item { objectName: "PopupRect"; anchors.fill: parent }
    CanvasObject {
        objectName: "TopLayers"
        anchors.fill: parent
        sortingOrder: 6000

        Item { objectName: "PromptRect"; anchors.fill: parent }
        Item { objectName: "Canvas"; anchors.fill: parent }
        Item { objectName: "LocalPromptRect"; anchors.fill: parent }
        Item { objectName: "ToastRect"; anchors.fill: parent }
    }
}
