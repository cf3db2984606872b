import QtQuick
import Scene
import Ui
import ".."

SceneObject {
    id: tab
    component: "ProxyIncomeTag"
    property string phase: "loading"
    property real room: 0

    implicitHeight: cards.height
    visible: false

    Column {
        id: cards
        width: parent.width
        spacing: 12

        AgentLoadState { phase: tab.phase; height: Math.max(implicitHeight, tab.room - 108) }
        Template { objectName: "IncomeTypeTemplate"; ProxyIncomeType { width: cards.width } }
    }
}
