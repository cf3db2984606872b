import QtQuick
import Scene
import Ui

// A place in a ranking. The first three have a medal.
Item {
    id: badge
    property string place
    readonly property int medal: ["3", "2", "1"].indexOf(place)  // qmllint disable

    width: 32
    height: 32

    Loader {
        active: badge.medal >= 0
        sourceComponent: Art {
            name: "medal"
            level: 2 * Math.max(0, badge.medal)
            size: 32
            Card {
                anchors { right: parent.right; bottom: parent.bottom }
                width: 15
                height: 15
                radius: 7.5
                Label { anchors.centerIn: parent; text: badge.place; font.pixelSize: Style.tiny; font.weight: Font.Bold }
            }
        }
    }
    FitLabel { anchors.fill: parent; visible: badge.medal < 0; text: badge.place; horizontalAlignment: Text.AlignHCenter; color: Skin.textMuted; font.weight: Font.Bold }
}
