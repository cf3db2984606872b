import QtQuick
import Scene
import Ui

// Floating buttons behind a handle. In C++ it is a Part<UICollapseButtonDraggable>. Its own place is that of
// the handle; the list reaches beyond it.
SceneObject {
    id: group
    property bool rises: false
    // Set by its component.
    property bool collapsed: false
    property bool hasNews: false

    readonly property real room: parent ? parent.height : 0
    component Boundary: UITriggerRelay { width: parent.width; height: 10000 }

    component: "UICollapseButtonDraggable"
    width: 84
    height: 44

    Boundary { objectName: "BoundaryTop"; y: Style.barHeight - group.y - height }
    Boundary { objectName: "BoundaryBottom"; y: group.room - Style.barHeight - group.y }
    Item {
        objectName: "ChildRoot"
        width: parent.width

        DraggableButtonItem {
            objectName: "ButtonComponent"
            anchors.fill: parent
            Card {
                anchors.fill: parent
                anchors.leftMargin: 6
                anchors.rightMargin: 6
                visible: height > 0
                radius: Style.radiusLarge
                color: Skin.surfaceRaised
            }
        }
        DraggableButtonItem {
            id: handle
            objectName: "Handle"
            width: parent.width
            height: group.height

            Icon {
                anchors.centerIn: parent
                name: group.collapsed === group.rises ? "expand_less" : "expand_more"
                color: handle.pressed || group.collapsed ? Skin.accent : Skin.textMuted
            }
            Rectangle {
                objectName: "HandleReddot"
                visible: group.collapsed && group.hasNews
                x: parent.width - 28
                y: 8
                width: 10
                height: 10
                radius: 5
                color: Skin.danger
            }
        }
    }
    Template { objectName: "UnitClone"; FloatingGroupButton { width: group.width } }
}
