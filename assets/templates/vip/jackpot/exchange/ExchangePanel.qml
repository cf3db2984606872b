import QtQuick
import Scene
import Ui
import ".."

SceneObject {
    id: panel
    property bool failed: false
    property alias title: heading.text

    component: "JackpotTaskProgressWnd"
    height: column.height

    Column {
        id: column
        width: parent.width

        SectionHeading {
            id: heading
            width: parent.width
            height: Style.touch
            art: "coins"
            IconButton { objectName: "ExchangeHelpButton"; visible: !panel.failed; icon: "help_outline"; color: Skin.textMuted }
        }
        JackpotCard {
            JackpotFailure { visible: panel.failed }
            HeroCard {
                width: parent.width
                height: figures.height + 24
                visible: !panel.failed
                radius: Style.radius

                Art { id: purse; x: parent.width - width - 12; anchors.verticalCenter: parent.verticalCenter; name: "wallet"; size: 60 }
                Column {
                    id: figures
                    x: Style.pad
                    y: 12
                    width: purse.x - x - Style.gap

                    FitLabel { width: parent.width; height: 20; textKey: "JackpotExchangePool"; color: Skin.onHeroMuted; font.pixelSize: Style.caption }
                    FitLabel { objectName: "ExchangePoolAmount"; width: parent.width; height: 38; color: Skin.gold; font.pixelSize: Style.display; font.weight: Font.Black }
                    // Hidden beside the offer, which names the rate itself.
                    FitLabel { objectName: "ExchangeRateText"; width: parent.width; height: 20; visible: !offer.visible; color: Skin.onHero; font.pixelSize: Style.caption }
                }
            }
            RedeemOffer { id: offer; objectName: "RedeemOffer"; width: parent.width; visible: false }
            TaskProgress { objectName: "TaskProgress"; width: parent.width; visible: false }
        }
    }
}
