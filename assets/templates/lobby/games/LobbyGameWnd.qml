import QtQuick
import Scene
import Ui

WindowFrame {
    id: window

    // Set by the component.
    property string stage: "loading"
    property bool hasFilters: false

    readonly property real pageWidth: Math.min(width - 2 * Style.pad, Style.pageWidth)

    component: "LobbyGameWnd"

    Column {
        id: head
        anchors.horizontalCenter: parent.horizontalCenter
        width: window.pageWidth
        topPadding: 12
        bottomPadding: 6
        spacing: Style.gap

        TextField {
            objectName: "SearchInput"
            width: parent.width
            height: Style.touch
            icon: "search"
            placeholderKey: "GameSearchHint"

            ClearButton { objectName: "ClearSearchInput" }
        }
        Row {
            id: filters

            // The providers' button has the longest caption, so the others get less of the width.
            readonly property real share: types.visible ? (head.width - 2 * spacing) * 0.29 : (head.width - spacing) * 0.5

            spacing: Style.gap
            enabled: window.hasFilters

            DropDownButton { objectName: "CategoryFilter"; width: filters.share; height: 44; inset: 12 }
            DropDownButton { id: types; objectName: "GameTypeFilter"; width: filters.share; height: 44; inset: 12 }
            DropDownButton {
                objectName: "ManufacturerFilter"
                width: head.width - (types.visible ? 2 : 1) * (filters.share + Style.gap)
                height: 44
                inset: 12
            }
        }
    }

    Item {
        anchors.top: head.bottom
        anchors.bottom: parent.bottom
        width: parent.width

        RecyclingList {
            id: list
            objectName: "GameList"
            anchors.fill: parent
            visible: window.stage === "games"
            horizontalPadding: (width - window.pageWidth) / 2
            verticalPadding: Style.gap
            spacing: Style.gap

            Template {
                objectName: "MachineGroupUnit01"

                SceneObject {
                    component: "MachineGroupUnit01"
                    implicitHeight: games.rowHeight

                    GameGrid { id: games; width: window.pageWidth }
                }
            }
            Template { objectName: "LobbyGamePageNoDataOrMoreCellView"; LoadMoreCell { buttonMode: true } }
            Template {
                objectName: "NoMore"

                SceneObject { implicitHeight: Style.barHeight; ListFootnote { anchors.fill: parent } }
            }
        }
        TopButton { list: list }
        Spinner { anchors.centerIn: parent; visible: window.stage === "loading" }
        EmptyState {
            objectName: "NoItemImg"
            width: parent.width
            height: parent.height * 0.8
            visible: window.stage === "none" || window.stage === "failed"
            art: window.stage === "failed" ? "failed" : "search"
            textKey: window.stage === "failed" ? "ListLoadFailed" : "GameSearchNoResult"

            RetryButton {
                objectName: "RetryButton"
                anchors.horizontalCenter: parent.horizontalCenter
                visible: window.stage === "failed"
            }
        }
    }
}
