import QtQuick
import Scene
import Ui

// Shows a paged list in each of its states.
WindowFrame {
    component: "ListsPage"
    title: "Lists"

    component Sample: PagedList {
        verticalPadding: Style.gap
        Template {
            objectName: "Row"
            ListCell {
                component: "NumberCell"
                card: true
                implicitHeight: 48
                Label { x: Style.pad; height: parent.height; textKey: "DepositPageTitle" }
                Label {
                    objectName: "Text"
                    anchors.right: parent.right
                    anchors.rightMargin: Style.pad
                    height: parent.height
                    color: Skin.success
                }
            }
        }
    }

    Column {
        width: parent.width
        Sample { objectName: "More"; width: parent.width; height: 128 }
        Sample { objectName: "MoreFailed"; width: parent.width; height: 128 }
        Sample { objectName: "Ended"; width: parent.width; height: 128 }
        Row {
            Sample { objectName: "Empty"; width: 175; height: 270; padding: Style.gap }
            Sample { objectName: "Failed"; width: 215; height: 270; padding: Style.gap }
        }
        Sample { objectName: "Loading"; width: parent.width; height: 236; transform: Translate { y: -60 } }
    }
    TopButton { objectName: "Top"; x: parent.width - width - Style.margin; y: parent.height - height - Style.margin; opacity: 1 }
}
