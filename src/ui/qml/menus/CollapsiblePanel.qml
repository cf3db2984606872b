import QtQuick
import Scene
import Ui

// A card with a title that folds its content open and shut. In C++ it is a Part<CollapsiblePanel>.
CollapsiblePanelItem {
    id: panel
    property alias title: titleText.text
    property alias titleKey: titleText.textKey
    default property alias content: body.data

    toggleButton: header
    contentArea: body
    implicitHeight: header.height + openHeight

    Card { anchors.fill: parent }
    ButtonItem {
        id: header
        objectName: "ToggleButton"
        width: parent.width
        height: Style.barHeight
        opacity: pressed ? 0.7 : 1
        Label {
            id: titleText
            x: Style.pad
            width: arrow.x - x - Style.gap
            height: parent.height
            font.weight: Font.DemiBold
        }
        Icon {
            id: arrow
            objectName: "ArrowIcon"
            x: parent.width - width - Style.pad
            anchors.verticalCenter: parent.verticalCenter
            name: "expand_more"
            color: Skin.textMuted
            rotation: panel.expanded ? 180 : 0
        }
    }
    Item {
        y: header.height
        width: parent.width
        height: panel.openHeight
        visible: panel.expanded || height > 0
        clip: true
        Column {
            id: body
            x: Style.pad
            width: parent.width - 2 * Style.pad
            spacing: Style.gap
            bottomPadding: Style.pad
        }
    }
}
