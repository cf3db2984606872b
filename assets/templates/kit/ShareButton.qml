import QtQuick
import Scene
import Ui

// A button that shares a link in one way, or leads to a community: a sign on a disc over its name. What lies
// in it takes the disc's place while it is "pictured".
ButtonItem {
    id: button
    property alias icon: sign.name
    property alias text: name.text
    property alias textKey: name.textKey
    property color tint: Skin.secondary
    property bool pictured: false
    default property alias picture: place.data
    implicitWidth: 68
    implicitHeight: 76
    scale: pressed ? 0.94 : 1
    Behavior on scale { NumberAnimation { duration: Style.quick } }

    Rectangle {
        readonly property color ink: button.interactable ? Skin.onStatus : Skin.textMuted
        anchors.fill: place
        visible: !button.pictured
        radius: width / 2
        gradient: Gradient {
            GradientStop { position: 0; color: button.interactable ? button.tint : Skin.surfaceRaised }
            GradientStop { position: 1; color: button.interactable ? Qt.darker(button.tint, 1.08) : Skin.surfaceRaised }
        }
        Icon { id: sign; anchors.centerIn: parent; color: parent.ink }
        Label { anchors.centerIn: parent; visible: sign.name === ""; text: name.text.charAt(0); color: parent.ink; font { pixelSize: Style.title; weight: Font.Bold } }
    }
    Item { id: place; anchors.horizontalCenter: parent.horizontalCenter; y: 2; width: 48; height: 48 }
    FitLabel { id: name; x: 2; y: 54; width: parent.width - 4; height: 18; horizontalAlignment: Text.AlignHCenter; color: Skin.textMuted; font.pixelSize: Style.caption - 1 }
}
