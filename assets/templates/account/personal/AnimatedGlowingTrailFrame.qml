import QtQuick
import Scene
import Ui

// Two trails of light that run along the upper and the lower edge of a card now and then.
Item {
    id: frame
    anchors { fill: parent; leftMargin: Style.radiusLarge; rightMargin: Style.radiusLarge }

    Pulse { id: pulse; seconds: 1.6; pause: 3 }
    Repeater {
        model: 2
        Rectangle {
            x: (frame.width - width) * (index === 0 ? pulse.phase : 1 - pulse.phase)
            y: index * (frame.height - height)
            width: 120
            height: 2
            visible: pulse.phase > 0
            opacity: Math.sin(pulse.phase * Math.PI)
            gradient: Gradient {
                orientation: Gradient.Horizontal
                GradientStop { position: 0; color: Qt.alpha(Skin.gold, 0) }
                GradientStop { position: 0.5; color: Skin.gold }
                GradientStop { position: 1; color: Qt.alpha(Skin.gold, 0) }
            }
        }
    }
}
