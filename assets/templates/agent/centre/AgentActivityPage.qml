import QtQuick
import Scene
import Ui
import "../../kit"
import "commission"
import "income"
import "invite"
import "overview"
import "records"
import "winners"

// The page of the agent centre. A tab stands in the scroller's column, or beside the scroller if it has a
// list of its own.
SceneObject {
    id: page
    component: "AgentActivityPage"
    property bool scrolls: true

    anchors.fill: parent

    Rectangle { anchors.fill: parent; color: Skin.background }
    AgentTagBar { id: bar; objectName: "TagPicker"; width: parent.width }
    Item {
        id: body
        y: bar.height
        width: parent.width
        height: parent.height - y

        ScrollView {
            objectName: "ScrollerRoot"
            anchors.fill: parent
            visible: page.scrolls
            verticalPadding: 12

            Column {
                width: parent.width
                spacing: Style.pad

                Column {
                    x: (parent.width - width) / 2
                    width: Math.min(parent.width - 2 * Style.pad, Style.pageWidth)

                    AgentTagAll { objectName: "Tab"; width: parent.width }
                    UnCoinsTag { objectName: "Tab"; width: parent.width }
                    ProxyInviteTag { objectName: "Tab"; width: parent.width; room: body.height }
                    RecommendTag { objectName: "Tab"; width: parent.width }
                    ProxyIncomeTag { objectName: "Tab"; width: parent.width; room: body.height }
                }
                MoreOffers { x: Style.pad; width: parent.width - 2 * x }
            }
        }
        ProxyCommissionTag { objectName: "Tab"; anchors.fill: parent }
        PoxyRecordsTag { objectName: "Tab"; anchors.fill: parent }
    }
}
