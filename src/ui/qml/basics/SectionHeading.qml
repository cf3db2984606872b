import QtQuick
import Scene
import Ui

// The head of a block of a page. What lies in it stands at its end.
Item {
    id: heading

    property alias text: title.text
    property alias textKey: title.textKey
    property alias art: picture.name
    property int count: 0
    // Room for a picture of the block's own.
    property real inset: picture.visible ? 32 : 0
    default property alias trailing: end.data

    implicitHeight: 44

    Art { id: picture; anchors.verticalCenter: parent.verticalCenter; visible: name !== ""; size: 26 }
    FitLabel {
        id: title
        x: heading.inset
        width: Math.min(implicitWidth, heading.width - x - end.width - (heading.count > 0 ? 44 : Style.gap))
        height: heading.height
        font.pixelSize: Style.heading
        font.weight: Font.Bold
        minimumPixelSize: Style.caption
    }
    Rectangle {
        x: title.x + title.width + Style.gap
        anchors.verticalCenter: parent.verticalCenter
        visible: heading.count > 0
        width: Math.max(24, number.implicitWidth + 12)
        height: 20
        radius: 10
        color: Skin.accentSoft

        Label {
            id: number
            objectName: "CountText"
            anchors.centerIn: parent
            text: heading.count
            color: Skin.accent
            font.pixelSize: Style.tiny
            font.weight: Font.Bold
        }
    }
    Row { id: end; anchors.right: parent.right; height: heading.height }
}
