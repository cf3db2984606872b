import QtQuick
import Scene
import Ui

// "Don't show again today". In C++ it is a Part<HideTodayToggle>.
SceneObject {
    id: toggle
    objectName: "NotShowToggle"
    property bool checked: false
    property alias ink: label.color

    component: "HideTodayToggle"
    width: parent.width
    height: Math.max(44, label.height)

    ButtonItem {
        objectName: "NotShowButton"
        anchors.horizontalCenter: parent.horizontalCenter
        width: label.x + label.width + Style.gap
        height: parent.height
        CheckMark { x: Style.gap; anchors.verticalCenter: parent.verticalCenter; checked: toggle.checked; border.color: label.color }
        Paragraph { id: label; x: 38; width: Math.min(implicitWidth, toggle.width - x - Style.gap); anchors.verticalCenter: parent.verticalCenter; textKey: "DoNotShowAgainToday" }
    }
}
