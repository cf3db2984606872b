import QtQuick
import Scene
import Ui

// A button of the menu that looks like a key. The chosen one is pressed down.
MenuUnit {
    id: menu

    readonly property color ink: selected ? Skin.onAccent : Skin.textMuted

    Rectangle {
        anchors { fill: parent; margins: 4 }
        radius: Style.radius
        visible: menu.selected || menu.pressed
        gradient: Gradient {
            GradientStop { position: 0; color: menu.selected ? Skin.accent : Skin.surfaceRaised }
            GradientStop { position: 1; color: menu.selected ? Skin.accentDeep : Skin.surfaceRaised }
        }
    }
    MenuSign { anchors.horizontalCenter: parent.horizontalCenter; y: 9; unit: menu; ink: menu.ink }
    MenuName { x: 7; y: 38; unit: menu; color: menu.ink }
}
