import QtQuick
import Scene
import Ui
import ".."

SceneObject {
    id: item
    component: "SecurityItem"
    property alias icon: icon.name
    property alias titleKey: title.textKey
    property alias description: description.text
    property alias award: tag.text
    property string buttonKey: ""
    property bool passed: false
    readonly property bool pays: passed && buttonKey === "SecurityCenterClaimReward"

    width: parent.width
    height: Math.max(44, words.height) + 2 * Style.pad

    Rectangle { x: words.x; width: parent.width - x - Style.pad; height: 1; color: Skin.line; visible: item.y > 0 }
    Rectangle {
        x: Style.pad
        anchors.verticalCenter: parent.verticalCenter
        width: 44
        height: 44
        radius: Style.radius
        color: Skin.accentSoft
        Icon { id: icon; anchors.centerIn: parent; color: Skin.accent }
        Rectangle {
            anchors { right: parent.right; bottom: parent.bottom; margins: -6 }
            width: 22
            height: 22
            radius: 11
            color: item.passed ? Skin.success : Skin.warning
            border { width: 2; color: Skin.surface }
            Icon { anchors.centerIn: parent; name: item.passed ? "check" : "priority_high"; size: 13; color: Skin.onStatus }
        }
    }
    Column {
        id: words
        x: 74
        anchors.verticalCenter: parent.verticalCenter
        width: (button.visible ? button.x - Style.gap : parent.width - Style.pad) - x
        spacing: 3
        Flow {
            width: parent.width
            spacing: 6
            Label { id: title; width: Math.min(implicitWidth, words.width); wrapMode: Text.Wrap; font.weight: Font.DemiBold }
            AccountTag { id: tag; textName: "AwardText"; room: words.width }
        }
        Paragraph { id: description; objectName: "ItemText" }
    }
    Button {
        id: button
        objectName: "ItemButton"
        anchors { right: parent.right; rightMargin: Style.pad; verticalCenter: parent.verticalCenter }
        visible: item.buttonKey !== ""
        width: Math.max(80, Math.min(104, textWidth + 2 * Style.pad))
        height: 44
        kind: item.pays ? "gold" : item.passed ? "secondary" : "primary"
        textKey: item.buttonKey
    }
}
