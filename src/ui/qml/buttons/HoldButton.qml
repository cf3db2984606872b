import QtQuick
import Scene
import Ui

// A button that fills while it is held. In C++ it is a Part<UIButtonLongPress>.
UIButtonLongPress {
    id: button
    property alias text: label.text
    property alias textKey: label.textKey

    implicitHeight: Style.touch
    implicitWidth: label.implicitWidth + 2 * Style.margin
    opacity: interactable ? 1 : 0.45

    Card { anchors.fill: parent; color: Skin.surfaceRaised; border.color: button.pressed ? Skin.accent : Skin.line }
    Item {
        width: button.width * button.progress
        height: button.height
        clip: true
        Rectangle { width: button.width; height: button.height; radius: Style.radius; color: Qt.alpha(Skin.accent, 0.3) }
    }
    FitLabel {
        id: label
        anchors.centerIn: parent
        width: Math.min(implicitWidth, button.width - 2 * Style.gap)
        font.weight: Font.DemiBold
    }
}
