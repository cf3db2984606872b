import QtQuick
import Scene
import Ui
import "../club"

// An animation in which the new medal swings in, with light behind it.
Item {
    id: stage
    property real size: 190
    width: size
    height: size
    onVisibleChanged: if (visible) entry.restart()

    Rays { anchors.centerIn: parent; size: stage.size * 1.5; scale: medal.scale }
    Burst { anchors.centerIn: parent; reach: stage.size }
    VIPMedal { id: medal; objectName: "Medal"; size: stage.size }
    ParallelAnimation {
        id: entry
        NumberAnimation { target: medal; property: "scale"; from: 0.1; to: 1; duration: 650; easing { type: Easing.OutBack; overshoot: 2.2 } }
        NumberAnimation { target: medal; property: "rotation"; from: -30; to: 0; duration: 650; easing.type: Easing.OutBack }
    }
}
