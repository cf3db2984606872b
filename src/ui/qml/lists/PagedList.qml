import QtQuick
import Scene
import Ui

// A list that fetches its rows page by page, with a Template inside for each kind of row. In C++ it is a
// Part<PagedList>.
PagedListItem {
    id: pagedList
    property real padding: Style.margin
    property string noDataKey: "ListNoData"
    property string noDataArt: "empty"
    // Leaves room for a head row.
    property real aloneHeight: Math.max(220, height * 0.7)

    horizontalPadding: padding
    verticalPadding: padding
    spacing: Style.gap

    ScrollIndicator { view: pagedList }

    Template {
        objectName: "AloneLoading"
        SceneObject {
            implicitHeight: pagedList.aloneHeight
            Spinner { anchors.centerIn: parent }
        }
    }
    Template {
        objectName: "AloneNoData"
        SceneObject {
            implicitHeight: pagedList.aloneHeight
            EmptyState { anchors.fill: parent; art: pagedList.noDataArt; textKey: pagedList.noDataKey }
        }
    }
    Template {
        objectName: "AloneFailed"
        SceneObject {
            component: "PageFailedCell"
            implicitHeight: pagedList.aloneHeight
            EmptyState {
                anchors.fill: parent
                art: "failed"
                textKey: "ListLoadFailed"
                Button {
                    objectName: "RetryButton"
                    anchors.horizontalCenter: parent.horizontalCenter
                    kind: "secondary"
                    icon: "refresh"
                    textKey: "ListRetry"
                }
            }
        }
    }
    Template {
        objectName: "LastLoading"
        SceneObject {
            implicitHeight: Style.barHeight
            ListFootnote { anchors.fill: parent; kind: "loading" }
        }
    }
    Template {
        objectName: "LastEnd"
        SceneObject {
            implicitHeight: Style.barHeight
            ListFootnote { anchors.fill: parent; kind: "end" }
        }
    }
    Template {
        objectName: "LastFailed"
        SceneObject {
            component: "PageFailedCell"
            implicitHeight: Style.barHeight
            ButtonItem {
                objectName: "RetryButton"
                anchors.fill: parent
                opacity: pressed ? 0.6 : 1
                ListFootnote { anchors.fill: parent; kind: "failed" }
            }
        }
    }
}
