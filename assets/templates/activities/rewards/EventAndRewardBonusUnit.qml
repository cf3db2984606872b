import QtQuick
import Scene
import Ui
import "../../kit"

DuePrizeRow {
    id: row

    property bool money: true
    property bool limited: false

    component: "EventAndRewardBonusUnit"
    art: money ? "coins" : "star"
    buttonName: "ReceiveButton"

    Paragraph { objectName: "NameText"; color: Skin.text; lineHeight: 1; font.weight: Font.DemiBold }
    FitLabel { objectName: "BonusText"; width: parent.width; color: Skin.money; font { pixelSize: Style.title; weight: Font.Black } }
    Paragraph { objectName: "WalletText"; lineHeight: 1; font.pixelSize: Style.caption - 1 }
    StateTag { visible: row.limited; ink: Skin.danger; textKey: "EventAndRewardLimitedTime" }
}
