import QtQuick
import Scene

// One way of LoadingOverlay to cover the screen. A file of its own, as Qt can't keep the compiled form of a
// template with inline components, and the overlay is made at every start.
SceneObject {
    property real way: 0
    // How much of the screen it hides.
    readonly property real cover: 1 - Math.abs(way - 1)
    objectName: "WipeAnimators"
    component: "ScreenTransition_Wipe"
    anchors.fill: parent
}
