import QtQuick
import Scene
import Ui

// The toggle "Don't show again today". In C++ it is a Part<HideTodayToggle>.
SceneObject {
    objectName: "NotShowToggle"
    property alias checked: button.checked
    property alias ink: button.ink

    component: "HideTodayToggle"
    width: parent.width
    height: button.height

    TickButton { id: button; objectName: "NotShowButton"; anchors.horizontalCenter: parent.horizontalCenter; textKey: "DoNotShowAgainToday" }
}
