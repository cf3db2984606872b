import QtQuick
import Scene
import Ui
import "../../lobby/games"

WindowFrame {
    id: window
    readonly property real pageWidth: Math.min(width - 2 * Style.pad, Style.pageWidth)

    component: "TreasureHuntActivityWnd"
    titleKey: "TreasureHuntTitle"

    PagedList {
        id: hunt
        objectName: "HuntList"
        anchors.fill: parent
        horizontalPadding: (window.width - window.pageWidth) / 2
        verticalPadding: Style.pad
        aloneHeight: 260
        noDataKey: "TreasureHuntNoGames"

        Template {
            objectName: "TreasureHuntTopUnit"
            ListCell {
                component: "TreasureHuntTopUnit"
                implicitHeight: banner.height + 60

                HeroCard {
                    anchors.fill: banner
                    visible: banner.status === PictureSlot.Failed
                    Rays { anchors.centerIn: parent; size: parent.height - 8 }
                    Art { anchors.centerIn: parent; name: "chest_open"; size: parent.height * 0.7 }
                }
                RemotePicture { id: banner; objectName: "Banner"; width: window.pageWidth; height: Math.round(width * 0.42); visible: status !== PictureSlot.Failed; radius: Style.radiusLarge }
                Art { anchors.verticalCenter: terms.verticalCenter; name: "gem"; size: 28 }
                Label { x: 36; width: terms.x - x; anchors.verticalCenter: terms.verticalCenter; textKey: "TreasureHuntGames"; font { pixelSize: Style.heading; weight: Font.DemiBold } }
                Button { id: terms; objectName: "DetailBtn"; x: window.pageWidth - width; y: banner.height + 10; width: textWidth + 46; kind: "quiet"; icon: "info"; textKey: "ActivityTermsLink" }
            }
        }
        Template {
            objectName: "TreasureHuntGameGroup"
            ListCell {
                component: "TreasureHuntGameGroup"
                implicitHeight: games.rowHeight
                GameGrid { id: games; width: window.pageWidth }
            }
        }
    }
    TopButton { list: hunt }
}
