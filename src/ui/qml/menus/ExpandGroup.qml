import QtQuick
import Scene
import Ui

// A group of an ExpandMenu: a card whose header folds its entries out.
SceneObject {
    component: "UIExpandContainer"
    width: parent ? parent.width : 0
    height: header.height + entries.height

    Card { anchors.fill: parent; border.color: entries.expanded ? Qt.alpha(Skin.accent, 0.35) : Skin.line }
    ButtonItem {
        id: header
        // The room that the header's unit leaves free for the arrow.
        readonly property real arrowRoom: entries.canExpand ? 32 : 0

        objectName: "MainItem"
        width: parent.width
        height: Math.max(Style.touch, childrenRect.height)
        opacity: pressed && entries.canExpand ? 0.7 : 1
    }
    Icon {
        visible: entries.canExpand
        x: parent.width - width - 12
        anchors.verticalCenter: header.verticalCenter
        name: entries.expanded ? "expand_less" : "expand_more"
        color: entries.expanded ? Skin.accent : Skin.textMuted
    }
    UIExpandSubContainer {
        id: entries
        objectName: "UIExpandSubContainer"
        y: header.height
        width: parent.width
        clip: true

        Rectangle { x: Style.pad; width: parent.width - 2 * x; height: 1; color: Skin.line }
        Column { objectName: "UIExpandSubLayout"; width: parent.width }
    }
}
