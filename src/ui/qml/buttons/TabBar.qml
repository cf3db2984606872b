import QtQuick
import Scene
import Ui

// Tabs that share the bar's width, and scroll when they need more. In C++ it is a Part<UITabGroupController>.
SceneObject {
    id: bar
    readonly property real spare: {
        let needed = 0
        for (let index = 0; index < tabs.children.length; ++index)
            needed += tabs.children[index].implicitWidth
        return Math.max(0, strip.width - needed) / Math.max(1, tabs.children.length)
    }

    component: "UITabGroupController"
    implicitHeight: Style.touch

    Card { anchors.fill: parent }
    ScrollView {
        id: strip
        anchors.fill: parent
        anchors.leftMargin: 4
        anchors.rightMargin: 4
        horizontal: true
        Row { id: tabs; objectName: "ButtonsRoot" }
    }
    Template {
        objectName: "TabTemplate"
        TabButton { width: implicitWidth + Math.floor(bar.spare); height: bar.height }
    }
}
