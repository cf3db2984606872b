import QtQuick
import Scene
import Ui

ButtonItem {
    id: button
    property alias icon: icon.name
    property alias color: icon.color
    property alias size: icon.size

    implicitWidth: Style.touch
    implicitHeight: Style.touch
    opacity: interactable ? 1 : 0.45

    Rectangle {
        anchors.centerIn: parent
        width: 40
        height: 40
        radius: 20
        color: Skin.text
        opacity: button.pressed ? 0.12 : 0
    }
    Icon {
        id: icon
        anchors.centerIn: parent
    }
}
