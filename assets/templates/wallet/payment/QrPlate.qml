import QtQuick
import Scene
import Ui

// The ground of a QR code. It is white in every skin, as scanners need it.
Rectangle {
    property alias hasPicture: code.hasPicture

    anchors.horizontalCenter: parent.horizontalCenter
    width: Math.min(parent.width, 244)
    height: width
    radius: Style.radius
    color: "white"
    border { width: 1; color: Skin.line }

    RemotePicture { id: code; objectName: "QRCodeImage"; anchors { fill: parent; margins: 14 } plate: false; fillMode: Picture.Fit }
}
