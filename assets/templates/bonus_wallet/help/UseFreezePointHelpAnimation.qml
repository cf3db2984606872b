import QtQuick
import Scene
import Ui
import "../redeem"

SceneObject {
    id: mock
    property bool isFrozen: true
    // The length of a round of the animation, in which the card fills, bursts, fades into its bonus, rests
    // and fades back.
    readonly property real seconds: 1 + 1.5 + 1.5 + 4 + 0.8
    readonly property real time: cycle.phase * seconds
    readonly property real completion: eased(2.5, 1.5) - eased(8, 0.8)

    function eased(start, length) {
        return (1 - Math.cos(Math.PI * Math.max(0, Math.min(1, (time - start) / length)))) / 2
    }

    component: "UseFreezePointHelpAnimation"
    width: parent.width
    height: box.height

    Pulse { id: cycle; seconds: mock.seconds }
    FillItem { objectName: "Way"; value: mock.eased(0, 1) }

    ExampleBox {
        id: box
        Item {
            // In the middle of a fade card and bonus are both faint, and lie on each other.
            property string lookExempt: mock.completion > 0 && mock.completion < 1 ? "contrast overlap" : ""
            width: parent.width
            height: card.height
            Burst { objectName: "CoinBurst"; anchors.centerIn: parent; visible: mock.time >= 1 && mock.time < 2.5; reach: 200 }
            ExampleCard { id: card; visible: opacity > 0; opacity: 1 - mock.completion }
            CompletionView { objectName: "CompletionAnim"; anchors.fill: parent; visible: opacity > 0; opacity: mock.completion }
        }
    }
}
