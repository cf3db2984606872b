import QtQuick
import Scene
import Ui

// A meter that shows how many of three steps are reached. It lies on a HeroCard.
Row {
    id: meter
    property int reached: 0
    spacing: 4

    Repeater {
        model: 3
        Rectangle {
            width: (meter.width - 2 * meter.spacing) / 3
            height: 6
            radius: 3
            color: index < meter.reached ? Skin.gold : Qt.alpha(Skin.onHero, 0.2)
        }
    }
}
