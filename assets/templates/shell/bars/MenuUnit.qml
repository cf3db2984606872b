import QtQuick
import Scene
import Ui

// A button of the bottom bar. It draws nothing itself: what lies in it is its look.
SceneObject {
    id: unit

    required property var modelData
    // The value of a MenuType.
    readonly property int menuType: modelData.menuType
    readonly property string key: modelData.key
    readonly property string icon: sub ? "vertical_align_top" : modelData.icon
    readonly property string nameKey: sub && modelData.subNameKey ? modelData.subNameKey : modelData.nameKey
    property bool selected: false
    property bool sub: false
    readonly property alias pressed: button.pressed
    default property alias face: button.data

    objectName: "MenuUnit"
    component: "MenuUnit"
    width: parent ? parent.unitWidth * (selected ? parent.chosenShare : 1) : 0  // qmllint disable
    height: parent ? parent.height : 0

    ButtonItem {
        id: button
        objectName: "UnitButton"
        anchors.fill: parent

        Item { objectName: "Menu" + unit.key; anchors.fill: parent }
    }
}
