import QtQuick
import Scene
import Ui

// One way to pass the link on.
ButtonItem {
    id: button
    property alias icon: sign.name
    property alias text: name.text
    property alias textKey: name.textKey
    width: parent.width / 4
    height: 76
    scale: pressed ? 0.94 : 1

    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 2
        width: 48
        height: 48
        radius: 24
        color: button.interactable ? Skin.accentSoft : Skin.surfaceRaised
        Icon { id: sign; anchors.centerIn: parent; color: button.interactable ? Skin.accent : Skin.textMuted }
    }
    Label { id: name; x: 2; y: 55; width: parent.width - 4; horizontalAlignment: Text.AlignHCenter; color: Skin.textMuted; font.pixelSize: Style.tiny + 1; fontSizeMode: Text.HorizontalFit; minimumPixelSize: 9 }
}
