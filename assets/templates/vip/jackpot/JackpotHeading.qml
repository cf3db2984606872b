import QtQuick
import Scene
import Ui

// The head of a panel. What lies in it stands at its end.
Item {
    property alias text: title.text
    property alias textKey: title.textKey
    property alias art: picture.name
    default property alias buttons: end.data

    width: parent.width
    height: Style.touch

    Art { id: picture; anchors.verticalCenter: parent.verticalCenter; size: 28 }
    Label { id: title; x: 36; width: end.x - x; height: parent.height; font.pixelSize: Style.heading; font.weight: Font.Bold }
    Row { id: end; x: parent.width - width + Style.gap }
}
