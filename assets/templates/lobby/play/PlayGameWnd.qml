import QtQuick
import Scene
import Ui

CanvasObject {
    component: "PlayGameWnd"
    anchors.fill: parent
    shield: true

    Rectangle {
        anchors.fill: parent
        color: Skin.surface
    }
    SafeArea {
        Item {
            objectName: "CanvasVObject"
            anchors.fill: parent

            PlayGamePageHeader {
                id: bar
                objectName: "PlayGamePageHeaderV"
                width: parent.width
                height: Style.barHeight - 4
            }
            Rectangle {
                objectName: "WebViewRootV"
                anchors { fill: parent; topMargin: bar.height }
                color: Skin.background

                WebPage { anchors.fill: parent }
            }
        }
        // A game that is played sideways needs all the height, so the header becomes a rail.
        Item {
            objectName: "CanvasHObject"
            anchors.fill: parent
            visible: false

            PlayGamePageHeader {
                id: rail
                objectName: "PlayGamePageHeaderH"
                isRail: true
                width: Style.barHeight + 4
                height: parent.height
            }
            Rectangle {
                objectName: "WebViewRootH"
                anchors { fill: parent; leftMargin: rail.width }
                color: Skin.background
            }
        }
        SceneObject {
            objectName: "FloatingBtn"
            component: "GameNativeFloatingBtn"
        }
    }
    PlayGameExchange { objectName: "Exchange" }
}
