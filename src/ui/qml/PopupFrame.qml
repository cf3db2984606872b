import QtQuick
import Scene
import Ui

// A popup: a card in the middle of a dimmed screen. What lies in it stands below the title.
SceneObject {
    id: popup
    property alias title: titleText.text
    property alias titleKey: titleText.textKey
    property bool closable: true
    property real cardWidth: Math.min(width - 2 * Style.margin, 420)
    default property alias content: body.data
    // The children of the body take their width from here.
    readonly property alias bodyWidth: body.width

    anchors.fill: parent
    shield: true

    Rectangle {
        anchors.fill: parent
        color: Skin.overlay
        NumberAnimation on opacity { from: 0; to: 1; duration: Style.smooth }
    }
    Card {
        id: card
        anchors.centerIn: parent
        width: popup.cardWidth
        height: Math.min(popup.height - 2 * Style.margin, header.height + body.childrenRect.height + 2 * Style.pad)
        radius: Style.radiusLarge
        NumberAnimation on scale { from: 0.92; to: 1; duration: Style.smooth; easing.type: Easing.OutBack }

        Item {
            id: header
            width: parent.width
            height: titleText.text !== "" || popup.closable ? Style.barHeight : Style.pad
            Label {
                id: titleText
                objectName: "TitleText"
                anchors.centerIn: parent
                width: parent.width - 2 * Style.touch - Style.gap
                horizontalAlignment: Text.AlignHCenter
                font.pixelSize: Style.heading
                font.weight: Font.DemiBold
            }
            IconButton {
                objectName: "CloseButton"
                visible: popup.closable
                icon: "close"
                color: Skin.textMuted
                anchors.right: parent.right
                anchors.rightMargin: 4
                anchors.verticalCenter: parent.verticalCenter
            }
        }
        Item {
            id: body
            x: Style.margin
            y: header.height
            width: parent.width - 2 * Style.margin
            height: childrenRect.height
        }
    }
}
