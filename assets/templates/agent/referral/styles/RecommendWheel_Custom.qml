import QtQuick
import Scene
import Ui
import ".."

// The usual wheel stands in for a disc or a button that can't be had.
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
        // Its first slice is centred at the top, where the wheel's begins.
        RecommendRoulettePicture { id: disk; objectName: "RouletteDisk"; rotation: roulette.angle + roulette.sliceAngle / 2 }
        RecommendRoulettePicture { objectName: "RouletteMain2" }
        RecommendRoulettePicture { objectName: "RouletteLight" }
        RecommendRoulettePicture { id: button; objectName: "RouletteBtnSpin"; anchors.margins: 0.35 * parent.width }
    }
}
