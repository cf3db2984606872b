import QtQuick
import Scene
import Ui

// One of the operator's pictures of the wheel, still or moving.
SceneObject {
    property bool shown: false
    component: "RecommendRoulettePicture"
    anchors.fill: parent

    PictureSlot { objectName: "Still"; anchors.fill: parent; fillMode: Picture.Fit }
    GifPicture { objectName: "Gif"; anchors.fill: parent }
}
