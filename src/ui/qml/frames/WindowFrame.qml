import QtQuick
import Scene
import Ui

// A full-screen window: a bar with the way back and the title, and the page below it.
CanvasObject {
    id: window
    property alias title: titleText.text
    property alias titleKey: titleText.textKey
    default property alias content: page.data

    anchors.fill: parent
    shield: true

    Rectangle {
        anchors.fill: parent
        color: Skin.background
    }
    // The bar's colour reaches under a notch.
    Rectangle {
        width: parent.width
        height: safe.y + bar.height
        color: Skin.surface
        Rectangle {
            anchors.bottom: parent.bottom
            width: parent.width
            height: 1
            color: Skin.line
        }
    }
    SafeArea {
        id: safe

        Item {
            id: bar
            width: parent.width
            height: Style.barHeight
            IconButton {
                objectName: "BackButton"
                icon: "arrow_back"
                anchors.verticalCenter: parent.verticalCenter
                x: 4
            }
            FitLabel {
                id: titleText
                objectName: "TitleText"
                anchors.centerIn: parent
                width: parent.width - 2 * (Style.touch + Style.gap)
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Style.heading
                font.weight: Font.DemiBold
                minimumPixelSize: Style.caption
            }
        }
        Item {
            id: page
            anchors.top: bar.bottom
            anchors.bottom: parent.bottom
            width: parent.width
        }
    }
}
