import QtQuick
import Scene
import Ui

SceneObject {
    id: search

    // Set by the component.
    property string stage: "idle"

    component: "LobbySearchGame"
    visible: false
    implicitHeight: column.height

    Column {
        id: column
        width: parent.width
        topPadding: Style.gap
        spacing: 12

        Item {
            width: parent.width
            height: field.height

            TextField {
                id: field
                objectName: "SearchInputField"
                width: parent.width - cancel.width - 4
                icon: "search"
                placeholderKey: "GameSearchHint"

                ClearButton { objectName: "ClearSearchInput" }
            }
            Button {
                id: cancel
                objectName: "CancelSearchButton"
                anchors.right: parent.right
                anchors.verticalCenter: parent.verticalCenter
                width: textWidth + 2 * Style.gap + 2
                kind: "quiet"
                textKey: "GameSearchCancel"
            }
        }
        GameGrid { width: parent.width; visible: count > 0 }
        ListFootnote {
            width: parent.width
            visible: search.stage === "loading" || search.stage === "end"
            kind: search.stage === "end" ? "end" : "loading"
        }
        Button {
            objectName: "SearchMoreButton"
            anchors.horizontalCenter: parent.horizontalCenter
            visible: search.stage === "more"
            width: 200
            kind: "secondary"
            textKey: "ListLoadMore"
        }
        EmptyState {
            width: parent.width
            visible: search.stage === "none" || search.stage === "failed"
            art: search.stage === "failed" ? "failed" : "search"
            textKey: search.stage === "failed" ? "ListLoadFailed" : "GameSearchNoResult"

            RetryButton {
                objectName: "SearchRetryButton"
                anchors.horizontalCenter: parent.horizontalCenter
                visible: search.stage === "failed"
            }
        }
    }
}
