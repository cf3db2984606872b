import QtQuick
import Scene
import Ui
import ".."

// The referral wheel with the operator's own pictures. The usual wheel shows its disc or hub where such a
// picture couldn't be loaded.
RecommendRoulette {
    id: roulette
    bare: setting.complete && disk.shown
    bareHub: bare && button.shown

    SceneObject {
        id: setting
        objectName: "CustomRoulette"
        property int settled: 0
        readonly property bool complete: settled > 4
        component: "RecommendRouletteStyleSetting"
        anchors.fill: parent
        opacity: complete ? 1 : 0

        RecommendRoulettePicture { objectName: "RouletteMain" }
        // The picture's first slice is centred at the top. The wheel's own begins there, hence the half
        // slice.
        RecommendRoulettePicture { id: disk; objectName: "RouletteDisk"; rotation: roulette.angle + roulette.sliceAngle / 2 }
        RecommendRoulettePicture { objectName: "RouletteMain2" }
        RecommendRoulettePicture { objectName: "RouletteLight" }
        RecommendRoulettePicture { id: button; objectName: "RouletteBtnSpin"; anchors.margins: 0.35 * parent.width }
    }
}
