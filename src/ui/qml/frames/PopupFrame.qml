import QtQuick
import Scene
import Ui

// A popup: a card in the middle of a dimmed screen. What lies in it stands below the title.
SceneObject {
    id: popup
    property alias title: titleText.text
    property alias titleKey: titleText.textKey
    property bool closable: true
    // True for a popup that stands at the foot of a screen which stays in use.
    property bool standsAside: false
    property real cardWidth: Math.min(width - 2 * Style.margin, 420)
    default property alias content: body.data
    // The children of the body take their width from here.
    readonly property alias bodyWidth: body.width
    readonly property alias cardTop: card.y
    // The most that the body may be high.
    readonly property real bodyRoom: safe.height - 2 * Style.margin - header.height - Style.margin

    anchors.fill: parent
    shield: !standsAside

    ButtonItem {
        objectName: "BackgroundButton"
        anchors.fill: parent
        visible: !popup.standsAside
        Rectangle {
            anchors.fill: parent
            color: Skin.overlay
            NumberAnimation on opacity { from: 0; to: 1; duration: Style.quick }
        }
    }
    SafeArea { id: safe }
    Card {
        id: card
        anchors.centerIn: safe
        anchors.verticalCenterOffset: popup.standsAside ? (safe.height - height) / 2 - Style.pad : 0
        width: popup.cardWidth
        height: Math.min(safe.height - 2 * Style.margin, header.height + body.childrenRect.height + Style.margin)
        radius: Style.radiusLarge
        transform: Rise {}

        SceneObject { anchors.fill: parent; shield: true }
        Item {
            id: header
            width: parent.width
            height: titleText.text === "" && !popup.closable
                    ? Style.pad : Math.max(Style.barHeight, titleText.height + Style.margin)
            Label {
                id: titleText
                objectName: "TitleText"
                anchors.centerIn: parent
                width: parent.width - 2 * Style.touch - Style.gap
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
                maximumLineCount: 3
                elide: Text.ElideRight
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
