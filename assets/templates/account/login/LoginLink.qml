import QtQuick
import Scene
import Ui

// A question and the way that answers it: "No account yet? Register".
ButtonItem {
    id: link
    property alias questionKey: question.textKey
    property alias textKey: answer.textKey

    width: parent.width
    height: Style.touch
    opacity: pressed ? 0.7 : 1

    Row {
        anchors.centerIn: parent
        spacing: 6
        FitLabel {
            id: question
            width: Math.min(implicitWidth, link.width - answer.width - 6)
            height: link.height
            color: Skin.textMuted
            font.pixelSize: Style.caption
        }
        Label { id: answer; height: link.height; color: Skin.accent; font.weight: Font.DemiBold }
    }
}
