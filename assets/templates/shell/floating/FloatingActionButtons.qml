import QtQuick
import Scene
import Ui

// The operator's floating buttons. They rise from above the one for customer service.
SceneObject {
    id: root
    component: "FloatingActionButtonManager"
    anchors.fill: parent

    FloatingGroup {
        objectName: "CollapseButtonDraggable"
        rises: true
        x: root.width - width
        y: root.height - height - 212
    }
}
