import QtQuick
import Scene
import Ui

// One quest. What lies in it is the way to finish it, and stands below its name.
Card {
    id: quest
    property int number: 1
    property var names: []
    property alias icon: icon.name
    property alias titleKey: title.textKey
    property bool passed: false
    default property alias means: means.data

    width: parent.width
    height: head.height + (means.visibleChildren.length > 0 ? means.height + Style.pad : 0)
    radius: Style.radiusLarge
    border.color: passed ? Qt.alpha(Skin.success, 0.5) : Skin.line

    children: [
        Item {
            id: head
            width: quest.width
            height: Math.max(44, words.height) + 28
            Rectangle {
                x: Style.pad
                anchors.verticalCenter: parent.verticalCenter
                width: 44
                height: 44
                radius: Style.radius
                color: Skin.accentSoft
                Icon { id: icon; anchors.centerIn: parent; color: Skin.accent }
            }
            Column {
                id: words
                x: 72
                anchors.verticalCenter: parent.verticalCenter
                width: tick.x - x - Style.gap
                spacing: 2
                Paragraph { text: quest.names[quest.number - 1] ?? ""; lineHeight: 1 }
                Paragraph { id: title; color: Skin.text; font { pixelSize: Style.body; weight: Font.DemiBold } lineHeight: 1 }
            }
            Icon {
                id: tick
                objectName: quest.passed ? "TaskPass" + quest.number : ""
                anchors { right: parent.right; rightMargin: Style.pad; verticalCenter: parent.verticalCenter }
                name: quest.passed ? "check_circle" : "radio_button_unchecked"
                size: 28
                color: quest.passed ? Skin.success : Skin.textMuted
            }
        },
        Column { id: means; x: Style.pad; y: head.height; width: quest.width - 2 * Style.pad }
    ]
}
