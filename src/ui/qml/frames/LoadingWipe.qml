import QtQuick
import Scene

// A wipe by which LoadingOverlay covers the screen. It has a file of its own, because Qt can't keep the
// compiled form of a template with inline components, and the overlay is made at every start.
SceneObject {
    property real way: 0
    // How much of the screen it hides.
    readonly property real cover: 1 - Math.abs(way - 1)
    objectName: "WipeAnimators"
    component: "ScreenTransition_Wipe"
    anchors.fill: parent
}
