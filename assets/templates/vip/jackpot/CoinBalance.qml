import QtQuick
import Scene
import Ui

// The player's coins. What lies in it takes the place of the built-in coin once it has a picture.
Item {
    id: balance
    property alias figureName: figure.objectName
    property bool hasOwnCoin: false
    default property alias coin: place.data

    width: parent.width
    height: Style.touch

    Item {
        id: place
        anchors.verticalCenter: parent.verticalCenter
        width: 32
        height: 32
        Art { visible: !balance.hasOwnCoin; name: "coin"; size: 32 }
    }
    Column {
        x: 40
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width - x
        Label { width: parent.width; textKey: "JackpotYouHave"; color: Skin.textMuted; font.pixelSize: Style.caption - 1 }
        FitLabel { id: figure; width: parent.width; font.weight: Font.Bold }
    }
}
