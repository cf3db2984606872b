import QtQuick
import Scene
import Ui

// A round button that the player may carry anywhere in its parent. Pushed half outside it becomes a tab that
// covers no more than the page's margin. In C++ it is a Part<UIButtonDraggable>.
SceneObject {
    id: root
    property alias icon: glyph.name
    // How far the button is tucked into the edge: -1 is half outside on the left, 1 half outside on the
    // right.
    readonly property real tucked: parent ? 2 * (Math.min(0, x) + Math.max(0, x + width - parent.width)) / width : 0

    component: "UIButtonDraggable"
    // The rim keeps it off the edge where it parks.
    width: 68
    height: 68

    DraggableButtonItem {
        id: button
        objectName: "ButtonComponent"
        // The button may be narrow: at the edge of the screen a finger finds it all the same.
        property string lookExempt: "touch"
        anchors { fill: parent; leftMargin: 10 * Math.max(0, root.tucked); rightMargin: -10 * Math.min(0, root.tucked) }
    }
    UIGradient {
        anchors.centerIn: parent
        width: 52 - 22 * Math.abs(root.tucked)
        height: 52 + 6 * Math.abs(root.tucked)
        radius: width / 2
        scale: button.pressed ? 0.92 : 1
        color1: Skin.accent
        color2: Skin.accentDeep

        Icon {
            id: glyph
            anchors.centerIn: parent
            anchors.horizontalCenterOffset: -7 * root.tucked
            visible: !picture.hasPicture
            size: 24 - 12 * Math.min(1, Math.abs(root.tucked))
            color: Skin.onAccent
        }
        Picture { id: picture; objectName: "Icon"; anchors.fill: parent; fillMode: Picture.Fit }
    }
}
