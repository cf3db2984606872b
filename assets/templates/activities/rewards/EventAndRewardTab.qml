import QtQuick
import Scene
import Ui

ButtonItem {
    id: tab

    property bool selected: false
    property alias textKey: label.textKey
    property alias count: badge.count

    width: parent.width / 2
    height: parent.height

    Rectangle {
        anchors { fill: parent; margins: 4 }
        visible: tab.selected
        radius: Style.radius - 4
        gradient: Gradient {
            GradientStop { position: 0; color: Skin.accent }
            GradientStop { position: 1; color: Skin.accentDeep }
        }
    }
    Row {
        anchors.centerIn: parent
        spacing: 6
        scale: tab.pressed ? 0.95 : 1

        Label { id: label; color: tab.selected ? Skin.onAccent : Skin.textMuted; font.weight: Font.DemiBold }
        UnreadCount { id: badge; objectName: "TabHeaderRewardReddot"; anchors.verticalCenter: parent.verticalCenter }
    }
}
