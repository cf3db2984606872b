import QtQuick
import Scene
import Ui

// A tab of a TabBar. Its colours are keys of the skin.
SceneObject {
    id: tab
    property bool selected: false
    property string normalBgKey1: "surface"
    property string normalBgKey2: "surface"
    property string normalFrameKey: "surface"
    property string normalTextKey: "textMuted"
    property string selectedBgKey1: "accent"
    property string selectedBgKey2: "accentDeep"
    property string selectedFrameKey: "accent"
    property string selectedTextKey: "onAccent"

    component: "UITabButton"
    implicitWidth: Math.ceil(label.implicitWidth) + 2 * Style.pad
    implicitHeight: Style.touch

    ButtonItem {
        id: button
        objectName: "Button"
        anchors.fill: parent
        Rectangle {
            anchors.fill: parent
            anchors.topMargin: 4
            anchors.bottomMargin: 4
            radius: Style.radius - 4
            border.width: 1
            border.color: Skin[tab.selected ? tab.selectedFrameKey : tab.normalFrameKey]
            gradient: Gradient {
                GradientStop { position: 0; color: Skin[tab.selected ? tab.selectedBgKey1 : tab.normalBgKey1] }
                GradientStop { position: 1; color: Skin[tab.selected ? tab.selectedBgKey2 : tab.normalBgKey2] }
            }
            Rectangle { anchors.fill: parent; radius: parent.radius; color: Skin.text; opacity: button.pressed ? 0.1 : 0 }
        }
        Label {
            id: label
            objectName: "Label"
            anchors.centerIn: parent
            color: Skin[tab.selected ? tab.selectedTextKey : tab.normalTextKey]
            font.weight: Font.DemiBold
        }
    }
}
