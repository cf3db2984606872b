import QtQuick
import Scene
import Ui

SceneObject {
    id: strip
    component: "PaymentWayScroll"
    property Item selectedTab: null
    height: Style.touch

    Card { anchors.fill: parent }
    ScrollView {
        id: view
        x: 4
        width: parent.width - 8 - (arrow.visible ? arrow.width : 0)
        height: parent.height
        horizontal: true

        Rectangle {
            visible: strip.selectedTab !== null
            x: strip.selectedTab ? strip.selectedTab.x : 0
            y: 4
            width: strip.selectedTab ? strip.selectedTab.width : 0
            height: strip.height - 8
            radius: Style.radius - 4
            color: Skin.accentSoft
            border { width: 1; color: Skin.accent }
            Behavior on x { NumberAnimation { duration: Style.smooth; easing.type: Easing.OutCubic } }
        }
        Row {
            id: tabs
            Template {
                objectName: "TagTemplate"
                SceneObject {
                    id: tab
                    component: "PaymentWay"
                    // The template is a child of the row, too.
                    width: Math.max(Math.ceil(name.implicitWidth) + 2 * Style.pad, Math.floor((strip.width - 8) / Math.max(1, tabs.children.length - 1)))
                    height: strip.height

                    ButtonItem { objectName: "Button"; anchors.fill: parent }
                    Label { id: name; objectName: "PayAccountText"; anchors.centerIn: parent; color: strip.selectedTab === tab ? Skin.accent : Skin.textMuted; font.weight: Font.DemiBold }
                }
            }
        }
    }
    Icon { id: arrow; visible: tabs.width > strip.width - 8; anchors.right: parent.right; height: parent.height; name: "chevron_right"; color: Skin.textMuted }
}
