import QtQuick
import Scene
import Ui

// A language in a menu. In C++ it is a LanguageUnit.
SceneObject {
    id: entry
    component: "LanguageUnit"
    property bool selected: false
    width: parent ? parent.width : 0
    height: Style.touch

    ButtonItem {
        objectName: "UnitBtn"
        anchors.fill: parent
        Rectangle {
            anchors.fill: parent
            visible: entry.selected || parent.pressed
            radius: Style.radiusSmall + 2
            color: Skin.surfaceRaised
        }
    }
    Label {
        objectName: "LanguageText"
        anchors { fill: parent; leftMargin: 12; rightMargin: 40 }
        color: entry.selected ? Skin.accent : Skin.text
    }
    Icon {
        visible: entry.selected
        anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter }
        name: "check"
        size: 20
        color: Skin.accent
    }
}
