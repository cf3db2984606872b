import QtQuick
import Scene
import Ui

ListCell {
    component: "CostDetailsAuditRemind"
    implicitHeight: column.height + 2 * Style.margin

    HeroCard { anchors.fill: parent }
    Column {
        id: column
        x: Style.margin
        y: Style.margin
        width: parent.width - 2 * Style.margin
        spacing: Style.gap

        Paragraph { width: parent.width - 36; textKey: "CostDetailsWndTotal"; color: Skin.onHeroMuted; font.weight: Font.DemiBold }
        Label { objectName: "TotalAmountText"; color: Skin.gold; font { pixelSize: 32; weight: Font.Black } }
        Paragraph { objectName: "DepositAuditText"; color: Skin.onHero; font.pixelSize: Style.caption + 1 }
        Paragraph { objectName: "BonusAuditText"; color: Skin.onHero; font.pixelSize: Style.caption + 1 }
    }
    IconButton { objectName: "HelpBtn"; anchors { right: parent.right; rightMargin: 4 } y: 4; icon: "help_outline"; color: Skin.onHeroMuted }
}
