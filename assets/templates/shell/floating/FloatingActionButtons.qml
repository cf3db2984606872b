import QtQuick
import Scene
import Ui

// The operator's floating buttons. The first one begins where the home pages have pictures at their right edge
// and hardly a word. That is further down on a wide phone, whose banner is higher.
SceneObject {
    id: root
    component: "FloatingActionButtonManager"
    anchors.fill: parent

    SafeArea { id: safe }
    FloatingGroup {
        objectName: "CollapseButtonDraggable"
        // Below it, a low screen has no room above the button for customer service.
        readonly property bool isLow: root.height < 700
        rises: isLow
        // On a low screen several would hide too much of the page, on others more would reach that button.
        mostOpen: isLow ? 1 : Math.floor((root.height - 580) / 52)
        x: root.width - width
        y: safe.y + (isLow ? 146 : 126) + Math.min(root.width, 430) / 2
    }
}
