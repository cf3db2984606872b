import QtQuick
import Scene
import Ui

// The foot of a form: the button that pays, or its grey twin while something is missing. What lies in it stands
// above the button.
Rectangle {
    default property alias content: above.data
    property alias kind: submit.kind

    anchors.bottom: parent.bottom
    width: parent.width
    height: column.height + 24
    color: Skin.surface

    Rectangle { width: parent.width; height: 1; color: Skin.line }
    Column {
        id: column
        anchors.centerIn: parent
        width: Math.min(parent.width - 2 * Style.pad, Style.pageWidth)
        spacing: Style.gap

        Column { id: above; width: parent.width }
        Item {
            width: parent.width
            height: 52
            Button { id: submit; objectName: "SubmitBtn"; anchors.fill: parent; icon: "lock" }
            Button { objectName: "CheckRuleBtn"; anchors.fill: parent; icon: "lock"; interactable: false }
        }
    }
}
