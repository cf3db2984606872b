import QtQuick
import Scene
import Ui

// One game: its upright cover, its name below, and the heart of the favourites.
SceneObject {
    id: tile

    // Whether to show the variant of the cover that bears the game's title.
    property bool titledCover: true
    property real coverHeight: Math.round(width * 4 / 3)
    // Whether the name stands below the cover. Without it the tile still shows the name until a cover with
    // the title has come.
    property bool named: true
    // Set by the component.
    property bool titled: false  // the cover that shows bears the title
    property bool collected: false
    property bool maintained: false

    component: "CommonMachineUnit"
    implicitHeight: cover.height + (named ? 24 : 0)

    ButtonItem {
        objectName: "UnitButton"
        anchors.fill: parent
        scale: pressed ? 0.96 : 1

        RemotePicture {
            id: cover
            objectName: "CoverImage"
            width: tile.width
            height: tile.coverHeight
            radius: Style.radius
            failIcon: "casino"
        }
        Loader {
            anchors.fill: cover
            active: tile.maintained
            sourceComponent: Rectangle {
                objectName: "MaintainImage"
                radius: Style.radius
                color: "#d0101018"

                Column {
                    anchors { centerIn: parent; verticalCenterOffset: shade.active ? -12 : 0 }
                    width: parent.width - 4
                    spacing: 4

                    Icon { anchors.horizontalCenter: parent.horizontalCenter; name: "build"; color: Skin.gold }
                    Label {
                        width: parent.width
                        height: 32
                        textKey: "GameUnderMaintenance"
                        color: Skin.onHero
                        font.pixelSize: Style.tiny
                        fontSizeMode: Text.Fit
                        minimumPixelSize: Style.least
                        wrapMode: Text.WordWrap
                        horizontalAlignment: Text.AlignHCenter
                    }
                }
            }
        }
        Loader {
            id: shade
            readonly property real nameTop: Math.min(0.8, (name.y - 2) / tile.coverHeight)
            anchors.fill: cover
            visible: !tile.maintained
            active: !tile.named && (cover.slow || cover.status === PictureSlot.Failed || cover.status === PictureSlot.Shown && !tile.titled)
            sourceComponent: Rectangle {
                radius: Style.radius
                gradient: Gradient {
                    GradientStop { position: shade.nameTop - 0.2; color: "#00101018" }
                    GradientStop { position: shade.nameTop; color: "#d0101018" }
                }
            }
        }
        Label {
            id: name
            objectName: "NameText"
            x: tile.named ? 0 : 4
            y: tile.named ? cover.height + 2 : cover.height - height - 6
            width: parent.width - 2 * x
            visible: tile.named || shade.active
            color: shade.active ? Skin.onHero : Skin.text
            height: tile.named ? 22 : implicitHeight
            wrapMode: tile.named || tile.maintained ? Text.NoWrap : Text.Wrap
            maximumLineCount: 2
            elide: Text.ElideRight
            horizontalAlignment: Text.AlignHCenter
            font.pixelSize: Style.caption
            font.weight: Font.DemiBold
        }
    }

    ButtonItem {
        objectName: "CollectButton"
        x: tile.width - width
        width: 44
        height: 44

        Rectangle {
            x: 12
            y: 6
            width: 26
            height: 26
            radius: 13
            color: "#a0101018"
            scale: parent.pressed ? 0.85 : 1

            Icon {
                anchors.centerIn: parent
                name: tile.collected ? "favorite" : "favorite_border"
                size: 16
                color: tile.collected ? Skin.gold : Skin.onHero
            }
        }
    }
}
