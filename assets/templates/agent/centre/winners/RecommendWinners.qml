import QtQuick
import Scene
import Ui
import ".."

SceneObject {
    id: winners
    component: "RecommendWinners"
    property string phase: "loading"
    property int count: 0
    property int rowsInView: 7
    readonly property real rowHeight: 48

    implicitHeight: section.height

    AgentSection {
        id: section
        art: "trophy"
        titleKey: "ProxyWheelWinners"

        AgentLoadState { visible: winners.phase === "loading" || winners.phase === "failed"; phase: winners.phase }
        EmptyState { width: parent.width; visible: winners.phase === "empty"; textKey: "ProxyWheelWinnersNoData" }
        // This list goes round without end, so a drag on it could never pass on to the page. It takes no
        // drags.
        ScrollerEX {
            id: list
            objectName: "WinnersScroller"
            width: parent.width
            height: Math.min(winners.count, winners.rowsInView) * winners.rowHeight
            visible: winners.count > 0
            interactive: false

            Template {
                objectName: "Winner"
                ListCell {
                    component: "RecommendTagItem"
                    implicitHeight: winners.rowHeight

                    Rectangle { y: 2; width: parent.width; height: parent.height - 4; radius: Style.radiusSmall + 2; color: Skin.surfaceRaised }
                    Art { x: 10; anchors.verticalCenter: parent.verticalCenter; name: "coin"; size: 26 }
                    Label { objectName: "PhoneNumber"; x: 46; width: sum.x - x - Style.gap; height: parent.height }
                    AgentAmount { id: sum; objectName: "WinnerAmount"; x: parent.width - width - 12; width: parent.width * 0.38; height: parent.height; horizontalAlignment: Text.AlignRight; font.pixelSize: Style.body }
                }
            }
        }
    }
}
