import QtQuick
import Scene
import Ui

SceneObject {
    id: bar
    component: "ProxyTopTagSelectItem"
    // The width that each tab gets on top of its own, when all tabs fit into the bar.
    readonly property real spare: {
        let needed = 0
        let count = 0
        for (let index = 0; index < tabs.children.length; ++index) {
            needed += tabs.children[index].implicitWidth
            count += tabs.children[index].implicitWidth > 0 ? 1 : 0
        }
        return Math.max(0, strip.width - 2 * Style.gap - needed) / Math.max(1, count)
    }
    readonly property real side: Math.max(0, (width - Style.pageWidth) / 2 - Style.pad)

    implicitHeight: 52

    Rectangle { anchors.fill: parent; color: Skin.surface }
    Rectangle { y: parent.height - 1; width: parent.width; height: 1; color: Skin.line }
    ScrollView {
        id: strip
        objectName: "ScrollArea"
        x: bar.side
        width: (help.visible ? help.x : bar.width - bar.side) - x
        height: parent.height
        horizontal: true
        horizontalPadding: Style.gap

        Row {
            id: tabs
            Template {
                objectName: "TagTemplate"
                SceneObject {
                    id: tab
                    component: "AgentTagCellView"
                    property alias textKey: label.textKey
                    property bool selected: false
                    property bool dotted: false
                    objectName: label.textKey
                    implicitWidth: Math.max(Style.touch, Math.ceil(label.implicitWidth) + 28)
                    width: implicitWidth + Math.floor(bar.spare)
                    height: bar.height

                    ButtonItem {
                        id: button
                        objectName: "TagBtn"
                        anchors.fill: parent
                        Rectangle {
                            y: 8
                            width: parent.width
                            height: 36
                            radius: 18
                            visible: tab.selected || button.pressed
                            gradient: Gradient {
                                GradientStop { position: 0; color: tab.selected ? Skin.accent : Skin.surfaceRaised }
                                GradientStop { position: 1; color: tab.selected ? Skin.accentDeep : Skin.surfaceRaised }
                            }
                        }
                        Label { id: label; anchors.centerIn: parent; color: tab.selected ? Skin.onAccent : Skin.textMuted; font { pixelSize: Style.body - 1; weight: Font.DemiBold } }
                    }
                    RedPoint { objectName: "TabDot"; x: label.x + label.width + 2; y: 8; visible: tab.dotted }
                }
            }
        }
    }
    // Shades at the strip's ends, which tell that there are more tabs.
    Repeater {
        model: 2
        Rectangle {
            x: index === 0 ? strip.x : strip.x + strip.width - width
            width: 14
            height: bar.height - 1
            visible: index === 0 ? strip.offset.x > 1 : strip.offset.x < strip.range.x - 1
            rotation: index * 180
            gradient: Gradient {
                orientation: Gradient.Horizontal
                GradientStop { position: 0; color: Skin.surface }
                GradientStop { position: 1; color: Qt.alpha(Skin.surface, 0) }
            }
        }
    }
    IconButton { id: help; objectName: "HelpBtn"; x: bar.width - bar.side - width; y: 2; visible: false; icon: "help_outline"; color: Skin.accent }
}
