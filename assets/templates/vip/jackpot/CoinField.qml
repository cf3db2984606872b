import QtQuick
import Scene
import Ui

TextField {
    width: parent.width
    height: Style.barHeight
    contentType: TextFieldItem.DecimalNumber
    characterLimit: 16
    font.pixelSize: Style.title
    font.weight: Font.Bold

    ClearButton { objectName: "Clear" }
}
