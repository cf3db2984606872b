import QtQuick
import Scene
import Ui

// Which of several pages shows, on the rich card or over a darkened screen.
Row {
    id: dots
    property int count: 1
    property int page: 0
    visible: count > 1
    spacing: 6

    Repeater {
        model: dots.count
        Rectangle {
            width: index === dots.page ? 18 : 6
            height: 6
            radius: 3
            color: index === dots.page ? Skin.gold : Skin.onHeroMuted
            Behavior on width { NumberAnimation { duration: Style.smooth } }
        }
    }
}
