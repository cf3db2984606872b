import QtQuick
import Scene
import Ui

// The home page without its widgets. Each layout has a page of its own, which orders them.
CanvasObject {
    id: home

    // Set by the component.
    property bool loading: true
    // The rows of the outline that shows while the page loads; see HomeSkeleton.
    property alias outline: skeleton.outline
    property alias spacing: column.spacing
    readonly property alias scroll: view
    readonly property real pageWidth: Math.min(width - 2 * Style.pad, Style.pageWidth)
    // The width beside the page's column over which strips that slide sideways may reach. On a phone it goes
    // to the screen's edge.
    readonly property real edge: Math.min(Math.floor((width - pageWidth) / 2), Style.pad)
    // Items that lie behind the whole page.
    property alias backdrop: backdrop.data
    default property alias widgets: column.data

    component: "LobbyHomeWnd"
    anchors.fill: parent

    Item { id: backdrop; anchors.fill: parent }
    ScrollView {
        id: view
        objectName: "HomeScroll"
        anchors.fill: parent

        Column {
            id: column
            x: Math.round((home.width - width) / 2)
            width: home.pageWidth
            topPadding: 12
            bottomPadding: Style.margin
            spacing: 10
        }
    }
    HomeSkeleton {
        id: skeleton
        objectName: "HomeSkeleton"
        anchors.fill: parent
        pageWidth: home.pageWidth
        visible: home.loading
    }
}
