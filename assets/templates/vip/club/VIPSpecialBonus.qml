import QtQuick
import Scene
import Ui

SceneObject {
    id: bonus
    component: "VIPSpecialBonus"
    property string status: "open"
    property alias titleKey: title.textKey
    property alias art: art.name
    width: parent.width
    height: bar.y + bar.height + Style.pad + 2

    Card { anchors.fill: parent; border.color: bonus.status === "due" ? Skin.goldDeep : Skin.line }
    Art { id: art; x: 12; anchors.verticalCenter: words.verticalCenter; size: 52 }
    Column {
        id: words
        x: art.x + art.width + 10
        y: Style.pad
        width: button.x - x - Style.gap
        spacing: 2
        Label { id: title; width: parent.width; font.weight: Font.DemiBold }
        Paragraph { objectName: "DepositText"; lineHeight: 1 }
    }
    Button {
        id: button
        objectName: "DepositBonusBtn"
        anchors { right: parent.right; rightMargin: 12; verticalCenter: words.verticalCenter }
        width: 92
        height: 44
        kind: bonus.status === "due" ? "gold" : "secondary"
        interactable: bonus.status !== "open"
        textKey: bonus.status === "received" ? "CouponItemReceived" : "Receive"
        Shine { visible: bonus.status === "due" }
    }
    ProgressBar { id: bar; objectName: "DepositBonusBar"; x: Style.pad; y: words.y + words.height + Style.pad; width: proportion.x - x - 12; height: 8 }
    Label {
        id: proportion
        objectName: "ProportionText"
        anchors { right: parent.right; rightMargin: Style.pad; verticalCenter: bar.verticalCenter }
        color: Skin.textMuted
        font { pixelSize: Style.caption; weight: Font.DemiBold }
    }
}
