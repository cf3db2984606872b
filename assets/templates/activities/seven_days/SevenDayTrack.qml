import QtQuick
import Scene
import Ui

// The three steps to the bonus, on a hero card.
Row {
    id: track
    objectName: "Track"
    property int done: 0
    width: parent.width

    Repeater {
        model: [["edit", "SevenDayStepApply"], ["savings", "SevenDayStepDeposit"], ["casino", "SevenDayStepBet"]]
        Item {
            id: step
            readonly property bool isDone: index < track.done
            readonly property bool isReached: index <= track.done
            width: track.width / 3
            height: 58

            Rectangle { visible: index > 0; x: 22 - step.width / 2; y: 16; width: step.width - 44; height: 2; color: step.isReached ? Skin.gold : Qt.alpha(Skin.onHero, 0.2) }
            Rectangle {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 34
                height: 34
                radius: 17
                color: step.isDone ? Skin.gold : Skin.heroDeep
                border { width: 2; color: step.isReached ? Skin.gold : Qt.alpha(Skin.onHero, 0.2) }
                Icon { anchors.centerIn: parent; name: step.isDone ? "check" : modelData[0]; size: 18; color: step.isDone ? Skin.onGold : step.isReached ? Skin.gold : Skin.onHeroMuted }
            }
            Label { objectName: "StepName"; y: 38; width: parent.width; textKey: modelData[1]; horizontalAlignment: Text.AlignHCenter; color: step.isReached ? Skin.onHero : Skin.onHeroMuted; font.pixelSize: Style.caption }
        }
    }
}
