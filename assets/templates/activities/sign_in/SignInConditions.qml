import QtQuick
import Scene
import Ui

// The deposits and bets that the player still needs before he can check in today.
Row {
    id: frame
    property var conditions: []

    objectName: "ConditionFrame"
    visible: conditions.length > 0
    height: visible ? 52 : 0
    spacing: Style.pad

    Repeater {
        model: frame.conditions
        Column {
            required property var modelData
            width: (frame.width + frame.spacing) / Math.max(1, frame.conditions.length) - frame.spacing
            FitLabel { width: parent.width; height: 16; text: modelData.title; color: Skin.textMuted; font.pixelSize: Style.tiny }
            Item {
                width: parent.width
                height: 21
                FitLabel { objectName: "ConditionNumberText"; anchors { fill: parent; rightMargin: 20 } text: modelData.figures; color: modelData.met ? Skin.success : Skin.text; font { pixelSize: Style.caption + 1; weight: Font.Bold } }
                Icon { anchors { right: parent.right; verticalCenter: parent.verticalCenter } visible: modelData.met; name: "check_circle"; size: 16; color: Skin.success }
            }
            ProgressBar { width: parent.width; height: 5; value: modelData.share }
        }
    }
}
