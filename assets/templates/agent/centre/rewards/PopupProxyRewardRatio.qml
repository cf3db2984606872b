import QtQuick
import Scene
import Ui
import ".."

PopupFrame {
    id: popup
    component: "ProxyRewardRatioPop"
    property var tiers: []
    titleKey: "ProxyRewardRatio"

    ScrollView {
        width: parent.width
        height: Math.min(implicitHeight, popup.bodyRoom)

        Column {
            id: blocks
            width: popup.bodyWidth
            spacing: 12

            HeroCard {
                width: parent.width
                height: Math.max(96, tip.height + 2 * Style.pad)
                radius: Style.radius
                Art { x: 12; anchors.verticalCenter: parent.verticalCenter; name: "coins"; size: 72 }
                Paragraph { id: tip; objectName: "Tip1"; x: 96; width: parent.width - x - 12; anchors.verticalCenter: parent.verticalCenter; color: Skin.onHero }
            }
            Column {
                spacing: 4
                visible: popup.tiers.length > 0

                Item {
                    width: blocks.width
                    height: 24
                    Label { objectName: "RechargeModeText"; x: 12; width: parent.width * 0.55 - x; color: Skin.textMuted; font.pixelSize: Style.caption }
                    Label { x: parent.width * 0.55; width: parent.width - x - 12; textKey: "ProxyRewardPercent"; color: Skin.textMuted; horizontalAlignment: Text.AlignRight; font.pixelSize: Style.caption }
                }
                Repeater {
                    model: popup.tiers
                    Rectangle {
                        objectName: "ProxySigleRechargeUnit"
                        width: blocks.width
                        height: 44
                        radius: Style.radiusSmall + 2
                        color: Skin.surfaceRaised
                        AgentAmount { objectName: "OverRechargeText"; x: 12; width: parent.width * 0.6; height: parent.height; text: modelData.deposit; color: Skin.text; font.pixelSize: Style.body }
                        AgentAmount { objectName: "PercentText"; x: parent.width * 0.7; width: parent.width - x - 12; height: parent.height; text: modelData.percent; horizontalAlignment: Text.AlignRight }
                    }
                }
            }
            Paragraph { objectName: "ExampleDownlineDeposits" }
            Paragraph { objectName: "Tip2"; textKey: "ProxyMethodQuisition2" }
        }
    }
}
