import QtQuick
import Scene

// An icon by its name in the icon font.
IconItem {
    property alias name: icon.text
    property int size: 24

    id: icon
    color: Skin.text
    font.family: "Material Icons"
    font.pixelSize: size
    width: size
    height: size
    horizontalAlignment: Text.AlignHCenter
    verticalAlignment: Text.AlignVCenter
}
