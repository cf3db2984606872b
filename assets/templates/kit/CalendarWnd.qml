import QtQuick
import Scene
import Ui

SceneObject {
    id: popup
    component: "CalendarWnd"
    property bool showsDays: true
    anchors.fill: parent
    shield: true

    ButtonItem {
        objectName: "BackgroundButton"
        anchors.fill: parent
        Rectangle { anchors.fill: parent; color: Skin.overlay }
    }
    SafeArea { id: safe }
    Card {
        anchors.centerIn: safe
        width: days.width + 2 * 10
        height: days.height + 2 * 12
        radius: Style.radiusLarge

        SceneObject { anchors.fill: parent; shield: true }
        CalendarPicker { id: days; objectName: "CalendarPicker"; anchors.centerIn: parent; visible: popup.showsDays }
        Item {
            anchors.fill: days
            visible: !popup.showsDays

            IconButton { objectName: "GridBackBtn"; icon: "arrow_back" }
            Button { objectName: "SelectYearBtn"; anchors.horizontalCenter: parent.horizontalCenter; width: 120; kind: "quiet" }
            ScrollView {
                anchors { fill: parent; topMargin: Style.barHeight }
                Grid { id: grid; objectName: "ChoiceGrid"; width: parent.width; columns: 3; spacing: Style.gap }
            }
        }
    }
    Template {
        objectName: "ChoiceTemplate"
        SceneObject {
            id: choice
            component: "CalendarChoice"
            property bool selected: false
            objectName: "Choice" + button.text
            width: (grid.width - 2 * Style.gap) / 3
            height: Style.touch
            Button { id: button; objectName: "UnitBtn"; anchors.fill: parent; kind: choice.selected ? "primary" : "secondary" }
        }
    }
}
