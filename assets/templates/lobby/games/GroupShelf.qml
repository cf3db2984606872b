import QtQuick
import Scene
import Ui

// A group's games on a shelf that slides sideways; at its end stands the button for the rest. The first group's are
// posters.
Item {
    id: group

    readonly property bool leads: parent?.leads ?? false  // qmllint disable
    readonly property real edge: parent?.edge ?? 0  // qmllint disable

    implicitHeight: shelf.implicitHeight

    ScrollView {
        objectName: "Shelf"
        x: -group.edge
        width: parent.width + 2 * group.edge
        height: parent.height
        horizontal: true
        horizontalPadding: group.edge

        Row {
            spacing: shelf.spacing

            GameShelf {
                id: shelf
                tileWidth: group.leads ? Math.min(260, Math.round(group.width * 0.6)) : Math.min(150, Math.floor(group.width / 2.8))
            }
            ButtonItem {
                objectName: "ExpandButton"
                width: Math.round(shelf.tileWidth * 0.7)
                height: shelf.coverHeight
                scale: pressed ? 0.97 : 1

                Card { anchors.fill: parent; color: Skin.surfaceRaised }
                Column {
                    anchors.centerIn: parent
                    width: parent.width - Style.pad
                    spacing: Style.gap

                    Icon { anchors.horizontalCenter: parent.horizontalCenter; name: "apps"; size: 32; color: Skin.accent }
                    Label {
                        width: parent.width
                        textKey: "GameListShowAll"
                        wrapMode: Text.Wrap
                        horizontalAlignment: Text.AlignHCenter
                        color: Skin.accent
                        font { pixelSize: Style.caption; weight: Font.DemiBold }
                    }
                }
            }
        }
    }
}
