import QtQuick
import Scene
import Ui

WindowFrame {
    component: "MenusPage"
    title: "Menu in a side panel"

    Card { anchors.fill: parent; anchors.margins: Style.margin }
    SidePanel {
        objectName: "Sidebar"

        ExpandMenu {
            objectName: "Menu"
            x: Style.margin
            y: Style.pad
            width: parent.width - 2 * Style.margin

            Template { objectName: "Header"; ExpandRow { component: "MenuLineUnit"; label.font.weight: Font.DemiBold } }
            Template { objectName: "Entry"; ExpandRow { component: "MenuLineUnit"; tappable: true } }
            Template { objectName: "Answer"; ExpandRow { component: "MenuLineUnit"; label.color: Skin.textMuted } }
        }
    }
}
