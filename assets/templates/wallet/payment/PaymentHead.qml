import QtQuick
import Scene
import Ui

// The channel and the amount to pay. What lies in it stands beside the channel's name.
HeroCard {
    default property alias content: corner.data

    width: parent.width
    height: 128

    Row {
        x: Style.pad
        y: Style.pad
        spacing: 10
        RemotePicture { objectName: "FullImage"; visible: status !== PictureSlot.Failed; width: 36; height: 36; radius: 10; plate: false; fillMode: Picture.Fit }
        Label { objectName: "DepositWayOptionText"; width: corner.x - Style.pad - 54; height: 36; color: Skin.onHero; font { pixelSize: Style.heading; weight: Font.DemiBold } }
    }
    Row { id: corner; x: parent.width - width - Style.pad; y: Style.margin }
    FitLabel {
        objectName: "MoneyText"
        x: Style.pad
        y: 62
        width: parent.width - 2 * Style.pad - 72
        height: 50
        color: Skin.gold
        font { pixelSize: 40; weight: Font.Black }
        minimumPixelSize: Style.body
    }
    Art { anchors { right: parent.right; bottom: parent.bottom; rightMargin: Style.pad; bottomMargin: Style.gap } name: "coins"; size: 64 }
}
