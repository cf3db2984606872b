import QtQuick
import Scene
import Ui

SceneObject {
    component: "BonusTimePicker"
    implicitHeight: Style.touch

    DropDownButton { id: kind; objectName: "FilterDialog"; width: Math.round(parent.width * 0.36) }
    DropDownButton { objectName: "SelectTimeBtn"; x: kind.visible ? kind.width + Style.gap : 0; width: parent.width - x; icon: "event" }
}
