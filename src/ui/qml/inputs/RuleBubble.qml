import QtQuick
import Scene
import Ui

// A rule under an input. In C++ it is a Part<InputFieldRuleBubble>.
SceneObject {
    component: "InputFieldRuleBubble"
    property alias textKey: rule.textKey
    property string wrongKey: "danger"
    property string correctKey: "success"

    implicitWidth: rule.x + Math.ceil(rule.implicitWidth)
    width: 240
    height: Math.max(20, rule.height)

    Icon { objectName: "Wrong"; x: 4; height: 20; name: "close"; size: 16; color: rule.color }
    Icon { objectName: "Correct"; x: 4; height: 20; name: "check"; size: 16; color: rule.color }
    Label {
        id: rule
        objectName: "Text"
        x: 26
        width: parent.width - x
        height: Math.max(20, implicitHeight)
        wrapMode: Text.Wrap
        font.pixelSize: Style.caption
    }
}
