import QtQuick
import Scene
import Ui

WindowFrame {
    id: window
    component: "RecommendRouletteWnd"
    property bool ready: false
    titleKey: "RecommendRouletteTitle"

    ScrollView {
        id: page
        anchors.fill: parent
        visible: window.ready
        padding: 12

        HeroCard {
            readonly property real room: page.height
            x: (parent.width - width) / 2
            width: Math.min(parent.width, Style.pageWidth)
            height: roulette.height
            clip: true
            RecommendRoulette { id: roulette; objectName: "Roulette" }
        }
    }
}
