import QtQuick
import Scene
import Ui

SceneObject {
    id: medal
    component: "VIPMedal"
    // The medal's place among the club's levels.
    property int place: -1
    property real size: 64
    width: size
    height: size

    Art { objectName: "BuiltInMedal"; name: "medal"; level: 2 * Math.max(0, medal.place); size: medal.size; visible: medal.place >= 0 && !picture.hasPicture }
    PictureSlot { id: picture; objectName: "VIPIcon"; anchors.fill: parent; fillMode: Picture.Fit }
}
