import QtQuick
import Scene
import Ui

// A panel, filled or outlined, whose shape the skin's sheet chooses by a key.
SceneObject {
    id: shape
    component: "ShapeImageMaterials"
    property string prefabSheetKey
    // Takes smaller corners where the named ones don't fit.
    property bool isOpenExplosionProof: true
    property color color: Skin.surface
    property real radius: 0
    property real stroke: 0

    Rectangle {
        anchors.fill: parent
        radius: shape.radius
        color: shape.stroke > 0 ? "transparent" : shape.color
        border.width: shape.stroke
        border.color: shape.color
    }
}
