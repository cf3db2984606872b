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
        rises: root.height < 700
        x: root.width - width
        y: safe.y + 126 + Math.min(root.width, 430) / 2
    }
}
