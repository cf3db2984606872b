import QtQuick
import Scene

SceneObject {
    component: "UIGlobal"
    anchors.fill: parent

    SceneObject { component: "SwipeBackGesture" }
}
