import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    component: "PopupRecentWin"
    titleKey: "RecentWinTitle"

    Column {
        width: popup.bodyWidth
        spacing: 12

        HeroCard {
            width: parent.width
            height: 216

            Item {
                anchors.fill: parent
                anchors.margins: 6
                clip: true

                Rays { x: (parent.width - width) / 2; y: 40 - height / 2; width: 260; height: 260; opacity: 0.5 }
            }
            Column {
                y: 14
                width: parent.width

                WinnerAvatar { anchors.horizontalCenter: parent.horizontalCenter; width: 56 }
                Label {
                    objectName: "PlayerNameText"
                    x: Style.pad
                    width: parent.width - 2 * x
                    height: 26
                    horizontalAlignment: Text.AlignHCenter
                    color: Skin.onHero
                    font.weight: Font.DemiBold
                }
                FitLabel {
                    objectName: "ProfitAmount"
                    x: Style.pad
                    width: parent.width - 2 * x
                    height: 48
                    horizontalAlignment: Text.AlignHCenter
                    color: Skin.gold
                    font.pixelSize: 38
                    font.weight: Font.Black
                    minimumPixelSize: Style.body
                }
            }
            Row {
                x: Style.gap
                y: parent.height - 58

                Repeater {
                    model: [["RecentWinBet", "BetAmountText"], ["RecentWinMultiplier", "WinRateText"]]

                    Column {
                        width: popup.bodyWidth / 2 - Style.gap

                        Label {
                            width: parent.width
                            height: 20
                            horizontalAlignment: Text.AlignHCenter
                            textKey: modelData[0]
                            color: Skin.onHeroMuted
                            font.pixelSize: Style.caption
                        }
                        FitLabel {
                            objectName: modelData[1]
                            width: parent.width
                            height: 24
                            horizontalAlignment: Text.AlignHCenter
                            color: Skin.onHero
                            font.pixelSize: Style.heading
                            font.weight: Font.DemiBold
                        }
                    }
                }
            }
        }
        Row {
            spacing: 12

            RemotePicture { objectName: "GameIconImage"; width: 60; height: 80; radius: Style.radiusSmall; failIcon: "casino" }
            Column {
                anchors.verticalCenter: parent.verticalCenter
                width: popup.bodyWidth - 72
                spacing: 4

                Label { objectName: "GameNameText"; width: parent.width; font.pixelSize: Style.heading; font.weight: Font.DemiBold }
                Label { objectName: "ManufacturerNameText"; width: parent.width; color: Skin.textMuted; font.pixelSize: Style.caption }
                Label { objectName: "TimeText"; width: parent.width; color: Skin.textMuted; font.pixelSize: Style.caption }
            }
        }
        Button { objectName: "PlayButton"; width: parent.width; icon: "play_arrow"; textKey: "RecentWinPlay" }
    }
}
