import QtQuick
import Scene
import Ui

SceneObject {
    id: bar

    component: "LobbyQuickBar2"
    implicitHeight: grid.y + grid.height

    SectionHeading { id: heading; width: parent.width; art: "gift"; textKey: "HomeShortcuts" }
    Grid { id: grid; objectName: "UnitRoot"; y: heading.height; columns: 2; spacing: 10 }

    Template {
        objectName: "UnitTemplate"

        SceneObject {
            id: unit

            property string art: "gift"
            property int unread: 0

            component: "LobbyQuickBar2ButtonUnit"
            width: Math.floor((bar.width - grid.spacing) / 2)
            height: Math.max(72, name.implicitHeight + Style.pad)

            ButtonItem {
                objectName: "ShortcutButton"
                anchors.fill: parent
                scale: pressed ? 0.97 : 1

                JewelCard { anchors.fill: parent; turn: 0.12 * unit.Positioner.index }
                Art { x: 8; anchors.verticalCenter: parent.verticalCenter; name: unit.art; size: 50 }
                Label {
                    id: name
                    objectName: "NameText"
                    x: 66
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width - x - Style.gap
                    wrapMode: Text.Wrap
                    color: Skin.onHero
                    font.pixelSize: Style.caption
                    font.weight: Font.DemiBold
                }
                UnreadCount { countName: "TipText"; x: 62 - width; y: 9; count: unit.unread > 0 ? unit.unread : "" }
            }
        }
    }
}
