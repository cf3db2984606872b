import QtQuick
import Scene
import Ui

SceneObject {
    id: quick
    component: "ChooseDepositMoneyItem"
    property bool selected: false
    height: 58

    ChoiceTile {
        objectName: "MainButton"
        selected: quick.selected

        Column {
            anchors { centerIn: parent; verticalCenterOffset: 2 }
            FitLabel {
                objectName: "MoneyText"
                width: quick.width - 12
                horizontalAlignment: Text.AlignHCenter
                color: quick.selected ? Skin.accent : Skin.text
                font { pixelSize: Style.body + 1; weight: Font.Bold }
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: players.text !== ""
                spacing: 3
                Icon { name: "group"; size: 12; height: players.height; color: Skin.textMuted }
                Label { id: players; objectName: "DepositPlayersText"; color: Skin.textMuted; font.pixelSize: Style.tiny }
            }
        }
        BonusBubble { objectName: "BubbleBounsText" }
    }
}
