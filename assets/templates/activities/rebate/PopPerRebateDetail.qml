import QtQuick
import Scene
import Ui
import "../../kit"
import "../../wallet/deposit"

PopupFrame {
    id: popup
    property bool recommended: false

    component: "PopPerRebateDetail"

    ScrollView {
        width: popup.bodyWidth
        height: Math.min(implicitHeight, popup.bodyRoom)
        Column {
            width: parent.width
            spacing: Style.gap + 4

            DepositWayScroll { objectName: "DepositWayScroll"; x: -Style.pad; width: parent.width + 2 * Style.pad }
            Row {
                id: firsts
                width: parent.width
                spacing: Style.gap
                Repeater {
                    model: [["FirstCashbackRewardText", "PerRebateWndFirstCashback", "gift"],
                            ["DailyFirstCashbackRewardText", "PerRebateWndDailyFirstCashback", "calendar"]]
                    HeroCard {
                        width: (firsts.width - Style.gap) / 2
                        height: 112
                        radius: Style.radius
                        border.color: Qt.alpha(Skin.gold, popup.recommended ? 0.9 : 0.25)
                        Art { y: 6; anchors.horizontalCenter: parent.horizontalCenter; name: modelData[2]; size: 40 }
                        CountUp { objectName: modelData[0]; x: 6; y: 46; width: parent.width - 12; height: 28; horizontalAlignment: Text.AlignHCenter; color: Skin.gold; font.pixelSize: Style.title + 2 }
                        Paragraph { x: 6; y: 74; width: parent.width - 12; height: 34; lineHeight: 1; textKey: modelData[1]; horizontalAlignment: Text.AlignHCenter; color: Skin.onHeroMuted }
                    }
                }
            }
            TierTable { objectName: "CashbackDetailsTable"; firstShare: 1.5 }
        }
    }
}
