import QtQuick
import Scene
import Ui

SceneObject {
    id: unit
    component: "JackpotHelpUnit"
    width: parent ? parent.width : 0
    height: 44

    Rectangle { width: unit.width; height: 1; color: Skin.line }
    Row {
        Repeater {
            model: ["GameTypeText", "ValidBetText", "FeedbackText"]
            FitLabel {
                objectName: modelData
                width: [0.28, 0.32, 0.4][index] * unit.width
                height: unit.height
                horizontalAlignment: [Text.AlignLeft, Text.AlignHCenter, Text.AlignRight][index]
                color: index === 2 ? Skin.money : Skin.text
                font.pixelSize: Style.caption
            }
        }
    }
}
