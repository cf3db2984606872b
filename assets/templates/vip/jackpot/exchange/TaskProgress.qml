import QtQuick
import Scene
import Ui

SceneObject {
    component: "JackpotTaskProgressComponent"
    height: column.height

    Column {
        id: column
        width: parent.width
        spacing: 12

        Item {
            width: parent.width
            height: 64
            Art { name: "chest"; size: 64 }
            FitLabel { x: 76; y: 2; width: parent.width - x; height: 20; textKey: "JackpotTaskTitle"; color: Skin.textMuted; font.pixelSize: Style.caption }
            FitLabel { objectName: "MoneyText"; x: 76; y: 22; width: parent.width - x; height: 38; color: Skin.money; font.pixelSize: Style.display; font.weight: Font.Black }
        }
        Column {
            objectName: "Group1"
            width: parent.width
            spacing: 6
            Row {
                width: parent.width
                Label { width: parent.width / 2; textKey: "JackpotTaskTurnover"; color: Skin.textMuted; font.pixelSize: Style.caption }
                FitLabel { objectName: "ProgressText"; width: parent.width / 2; horizontalAlignment: Text.AlignRight; font.pixelSize: Style.caption; font.weight: Font.Bold }
            }
            TextProgressBar { objectName: "TaskProgressBar"; width: parent.width }
        }
        Paragraph { objectName: "Group3"; textKey: "JackpotTaskFrozen" }
        Item {
            width: parent.width
            height: Style.touch
            Item {
                objectName: "Group2"
                width: giveUp.x - Style.gap
                height: parent.height
                Icon { anchors.verticalCenter: parent.verticalCenter; visible: time.text !== ""; name: "schedule"; size: 20; color: Skin.accent }
                FitLabel { id: time; objectName: "TaskTimeText"; x: 28; width: parent.width - x; height: parent.height; font.weight: Font.DemiBold }
            }
            Button { id: giveUp; objectName: "GiveUpButton"; x: parent.width - width; width: Math.round(parent.width * 0.42); kind: "secondary"; textKey: "JackpotTaskGiveUp" }
        }
    }
}
