import QtQuick
import Scene
import Ui

// A golden tag. It shows nothing while it has no text.
Rectangle {
    id: tag
    property alias text: label.text
    property alias textName: label.objectName
    property real room: 240
    visible: text !== ""
    width: Math.min(room, label.implicitWidth + 14)
    height: 20
    radius: 10
    gradient: Gradient {
        GradientStop { position: 0; color: Skin.gold }
        GradientStop { position: 1; color: Skin.goldDeep }
    }

    FitLabel {
        id: label
        x: 7
        width: tag.width - 13
        height: tag.height
        color: Skin.onGold
        font.pixelSize: Style.tiny
        font.weight: Font.Bold
    }
}
