import QtQuick
import Scene
import Ui

RewardFrame {
    id: popup
    component: "PopActivityMultipleAward"
    property bool ready: false

    ScrollView {
        width: parent.width
        height: Math.min(rows.height, popup.listRoom)
        Column { id: rows; objectName: "AwardUnitRect"; width: parent.width; spacing: Style.gap }
    }
    Item {
        width: parent.width
        height: confirm.height
        visible: !popup.ready
        Spinner { anchors.centerIn: parent; color: Skin.gold }
    }
    Row {
        id: buttons
        readonly property real each: goTo.visible ? (width - spacing) / 2 : width
        width: parent.width
        visible: popup.ready
        spacing: Style.gap
        Button { id: view; objectName: "ViewBtn"; width: buttons.each; visible: false; kind: "secondary" }
        Button { id: goTo; objectName: "GoToBtn"; width: buttons.each; visible: false; kind: view.visible ? "gold" : "secondary" }
        Button { id: confirm; objectName: "ConfirmBtn"; width: buttons.each; visible: !view.visible; kind: "gold"; textKey: "Confirm" }
    }
    Template { objectName: "UnitTemplate"; visible: false; MultipleAwardUnit {} }
}
