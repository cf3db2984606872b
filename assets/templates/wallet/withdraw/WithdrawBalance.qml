import QtQuick
import Scene
import Ui

HeroCard {
    id: hero
    height: column.height + 22

    Art { id: art; anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter } name: "wallet"; size: 76 }
    Column {
        id: column
        x: Style.margin
        y: 4
        width: art.x - x - Style.gap

        Row {
            Label { width: Math.min(implicitWidth, column.width - 36); height: 44; textKey: "WithdrawBalanceTitle"; color: Skin.onHeroMuted; font { pixelSize: Style.caption; weight: Font.DemiBold } }
            IconButton { objectName: "HelpBtn"; width: 44; height: 44; icon: "help_outline"; size: 18; color: Skin.onHeroMuted }
        }
        FitLabel {
            objectName: "CurrentAmountText"
            width: parent.width
            height: 38
            color: Skin.gold
            font { pixelSize: 32; weight: Font.Black }
            minimumPixelSize: Style.body
        }
        Row {
            objectName: "LockeObj"
            spacing: 6
            Label { objectName: "LockAmountText"; height: 24; color: Skin.onHeroMuted; font.weight: Font.DemiBold }
            Icon { name: "lock"; size: 16; height: 24; color: Skin.onHeroMuted }
        }
        Paragraph { objectName: "AvailableText"; color: Skin.onHeroMuted }
    }
}
