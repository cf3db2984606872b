import QtQuick
import Scene

SceneObject {
    anchors.fill: parent
}
