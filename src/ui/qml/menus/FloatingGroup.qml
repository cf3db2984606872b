import QtQuick
import Scene
import Ui

// Floating buttons behind a handle. In C++ it is a Part<UICollapseButtonDraggable>. Its own place is that of
// the handle; the list reaches beyond it. While it rests, a tab at the edge of the screen stands for it.
SceneObject {
    id: group
    property bool rises: false
    // Where the group stands out, more buttons than these begin folded.
    property int mostOpen: 20
    // Set by its component.
    property bool collapsed: false
    property bool hasNews: false
    property bool resting: true
    // Counts the times at which there was something new.
    property int beckons: 0
    readonly property bool atLeft: parent ? x + width / 2 < parent.width / 2 : false

    readonly property real room: parent ? parent.height : 0
    readonly property real breadth: parent ? parent.width : 0
    // Wide enough for a list that is still on its way from beside the screen.
    component Boundary: UITriggerRelay { x: -width / 2; width: 20000; height: 10000 }

    onBeckonsChanged: if (tab.visible) beckoning.restart()

    component: "UICollapseButtonDraggable"
    // Narrow, so that it hides few words at the edge of the screen.
    width: 50
    height: 44

    Boundary { objectName: "BoundaryTop"; y: Style.barHeight - group.y - height }
    Boundary { objectName: "BoundaryBottom"; y: group.room - Style.barHeight - group.y }
    Item {
        id: list
        objectName: "ChildRoot"
        // Out of sight, but not hidden: a countdown in it goes on.
        x: !group.resting ? 0 : group.atLeft ? -group.x - 2 * width : group.parent.width - group.x + width
        width: parent.width
        Behavior on x { NumberAnimation { duration: Style.smooth; easing.type: Easing.InOutQuad } }

        DraggableButtonItem {
            objectName: "ButtonComponent"
            // The handle has a plate of its own, unless it stands between the buttons.
            readonly property real handleRoom: handle.visible ? handle.height : 0
            anchors {
                fill: parent
                topMargin: handle.y === 0 ? handleRoom : 0
                bottomMargin: handle.y > 0 && handle.y + handle.height >= list.height ? handleRoom : 0
            }
            Card {
                anchors { fill: parent; leftMargin: 1; rightMargin: 1 }
                visible: height > 0
                radius: Style.radius
                color: Skin.surfaceRaised
            }
        }
        // No wider than its plate, so that what the page shows beside it takes its own taps.
        DraggableButtonItem {
            id: handle
            objectName: "Handle"
            property string lookExempt: "touch"
            // At the edge of the screen, also while half of the group stands outside.
            readonly property real atEdge: group.atLeft ? -group.x : group.breadth - group.x - width
            x: Math.max(0, Math.min(atEdge, parent.width - width))
            width: 30
            height: group.height

            Card {
                anchors.centerIn: parent
                width: 28
                height: 36
                radius: Style.radius
                color: Skin.surfaceRaised

                Icon {
                    anchors.centerIn: parent
                    size: 20
                    name: group.collapsed === group.rises ? "expand_less" : "expand_more"
                    color: handle.pressed || group.collapsed ? Skin.accent : Skin.textMuted
                }
                Rectangle {
                    objectName: "HandleReddot"
                    visible: group.collapsed && group.hasNews
                    x: parent.width - 9
                    y: -1
                    width: 10
                    height: 10
                    radius: 5
                    color: Skin.danger
                }
            }
        }
    }
    // No wider than the margin that every page leaves.
    ButtonItem {
        id: tab
        objectName: "Tab"
        property string lookExempt: "touch"
        x: group.atLeft ? -group.x : group.room > 0 ? group.parent.width - group.x - width : 0
        // A single button at the top of the screen leaves the handle's place above it.
        y: Math.max(group.height - height, -group.y)
        width: 24
        height: 64
        visible: group.resting && list.height > 0

        SequentialAnimation {
            id: beckoning
            loops: 3
            NumberAnimation { target: face; property: "reach"; to: 12; duration: 140; easing.type: Easing.OutQuad }
            NumberAnimation { target: face; property: "reach"; to: 0; duration: 220; easing.type: Easing.InOutQuad }
        }
        Rectangle {
            id: face
            property real reach: 0
            x: group.atLeft ? reach - width / 2 : parent.width - width / 2 - reach
            anchors.verticalCenter: parent.verticalCenter
            width: 30
            height: 58
            radius: 15
            gradient: Gradient {
                GradientStop { position: 0; color: Skin.gold }
                GradientStop { position: 1; color: Skin.goldDeep }
            }
            Icon { x: group.atLeft ? 16 : 1; anchors.verticalCenter: parent.verticalCenter; name: "redeem"; size: 12; color: Skin.onGold }
            Rectangle { objectName: "TabReddot"; visible: group.hasNews; x: group.atLeft ? 17 : 4; y: 5; width: 9; height: 9; radius: 5; color: Skin.danger }
        }
    }
    Template { objectName: "UnitClone"; FloatingGroupButton { width: group.width } }
}
