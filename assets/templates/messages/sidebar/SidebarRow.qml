import QtQuick
import Scene
import Ui

// An entry of one of the side menu's lists. Its picture stands left of textX.
SceneObject {
    id: row
    component: "SidebarRow"
    property string icon: ""
    property bool tip: false
    property real textX: 0
    property int textSize: Style.body - 1
    height: Style.touch

    ButtonItem {
        id: button
        objectName: "ClickAreaButton"
        anchors.fill: parent
        Card { anchors.fill: parent; color: button.pressed ? Skin.accentSoft : Skin.surface }
    }
    Label {
        objectName: "NameText"
        anchors { fill: parent; leftMargin: row.textX; rightMargin: row.tip ? 28 : 6 }
        wrapMode: Text.Wrap
        maximumLineCount: 2
        elide: Text.ElideRight
        font { pixelSize: row.textSize; weight: Font.DemiBold }
    }
    RedPoint { objectName: "TipImage"; x: parent.width - 24; anchors.verticalCenter: parent.verticalCenter; visible: row.tip; ripple: false }
}
