import QtQuick
import Scene
import Ui

// The template of a NoDataOrMoreCellViewData row.
SceneObject {
    id: cell
    // True for a list that loads its next page at a tap, not by itself: one without IsAutoLoadMore.
    property bool buttonMode: false

    component: "NoDataOrMoreCellView"
    implicitHeight: buttonMode ? 112 : Style.barHeight

    Item {
        anchors.fill: parent
        visible: !cell.buttonMode
        ListFootnote { objectName: "LoadingMoreObj"; anchors.fill: parent; kind: "loading" }
        ListFootnote { objectName: "NoMoreObj"; anchors.fill: parent; kind: "end" }
    }
    Column {
        anchors.centerIn: parent
        visible: cell.buttonMode
        width: Math.min(cell.width - 2 * Style.margin, 200)
        spacing: Style.gap
        Label {
            objectName: "ProgressText"
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            color: Skin.textMuted
            font.pixelSize: Style.caption
        }
        ProgressBar { objectName: "ProgressFill"; width: parent.width; height: 4 }
        Button {
            objectName: "MoreButton"
            width: parent.width
            kind: "secondary"
            textKey: "ListLoadMore"
            busy: !interactable
        }
    }
}
