import QtQuick
import Scene
import Ui

SceneObject {
    id: unit
    objectName: "MenuUnit"
    component: "MenuUnit"
    // The value of a MenuType.
    property int menuType: 0
    property string key: ""
    property string icon: ""
    property string nameKey: ""
    property string subNameKey: nameKey
    property bool selected: false
    property bool sub: false
    readonly property color ink: selected ? Skin.accent : Skin.textMuted

    width: parent.unitWidth
    height: parent.height

    ButtonItem {
        id: button
        objectName: "UnitButton"
        anchors.fill: parent

        Rectangle {
            id: plate
            objectName: "Menu" + unit.key
            anchors.horizontalCenter: parent.horizontalCenter
            y: 7
            width: Math.min(52, parent.width - 6)
            height: 30
            radius: 15
            color: unit.selected || button.pressed ? Skin.accentSoft : "transparent"
            Icon { anchors.centerIn: parent; visible: !avatar.hasPicture; name: unit.sub ? "vertical_align_top" : unit.icon; color: unit.ink }
            RemotePicture { id: avatar; objectName: "IconImage"; anchors.centerIn: parent; width: 26; height: 26; radius: 13; plate: false; failIcon: "" }
            Rectangle { objectName: "ReddotObj"; x: parent.width / 2 + 9; y: 1; width: 9; height: 9; radius: 5; color: Skin.danger }
        }
        FitLabel {
            x: 2
            y: plate.y + plate.height + 2
            width: parent.width - 4
            height: 18
            textKey: unit.sub ? unit.subNameKey : unit.nameKey
            horizontalAlignment: Text.AlignHCenter
            color: unit.ink
            font { pixelSize: Style.tiny; weight: unit.selected ? Font.Bold : Font.DemiBold }
        }
    }
}
