import QtQuick
import Scene
import Ui

HeroCard {
    height: 104
    radius: Style.radius
    clip: true
    Rays { anchors.centerIn: parent; size: 220; turns: false }
    Art { anchors.centerIn: parent; name: "bell"; size: 76 }
}
