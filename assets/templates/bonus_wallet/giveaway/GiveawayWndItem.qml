import QtQuick
import Scene
import Ui

SceneObject {
    id: item
    property bool coversLoss: false
    readonly property bool hasResult: bets.text !== ""

    component: "GiveawayWndItem"
    implicitHeight: hasResult ? 122 : 80

    Card { anchors.fill: parent }
    Art { x: 12; y: 14; name: "gift"; size: 52 }
    FitLabel { id: title; objectName: "Title"; x: 74; y: 13; width: receive.x - x - Style.gap; height: 22; font { pixelSize: Style.caption + 1; weight: Font.DemiBold } minimumPixelSize: Style.tiny }
    FitLabel {
        objectName: "GiveBackBonus"
        x: title.x
        y: 35
        width: title.width
        height: 32
        color: Skin.money
        font { pixelSize: Style.title + 2; weight: Font.Bold }
    }
    Button { id: receive; objectName: "ReceiveButton"; x: parent.width - width - 12; y: 18; width: 92; height: 44; kind: "gold"; textKey: "Receive" }
    Rectangle {
        x: 12
        y: 78
        width: parent.width - 2 * x
        height: 32
        visible: item.hasResult
        radius: Style.radiusSmall
        color: Skin.surfaceRaised

        Row {
            x: 10
            spacing: 6
            Label { objectName: "BasisText"; height: 32; textKey: item.coversLoss ? "GiveawayLoss" : "GiveawayBets"; color: Skin.textMuted; font.pixelSize: Style.caption }
            Label { id: bets; objectName: "BetMoney"; height: 32; font { pixelSize: Style.caption; weight: Font.DemiBold } }
        }
        Row {
            anchors { right: parent.right; rightMargin: 10 }
            spacing: 6
            Label { height: 32; textKey: "GiveawayRate"; color: Skin.textMuted; font.pixelSize: Style.caption }
            Label { objectName: "RebateProportion"; height: 32; font { pixelSize: Style.caption; weight: Font.DemiBold } }
        }
    }
}
