import QtQuick
import Scene
import Ui

// The thin bar that shows, while a view scrolls vertically, where in its content it is.
Rectangle {
    required property var view
    readonly property real track: view.height - 2 * Style.gap

    parent: view
    visible: opacity > 0 && view.range.y > 0
    x: view.width - width - 2
    y: visible ? Style.gap + (track - height) * Math.max(0, Math.min(1, view.offset.y / view.range.y)) : 0
    width: 3
    height: Math.max(28, track * view.height / Math.max(1, view.height + view.range.y))
    radius: width / 2
    color: Skin.textMuted
    opacity: view.scrolling && view.vertical ? 0.6 : 0
    Behavior on opacity { NumberAnimation { duration: Style.smooth } }
}
