import QtQuick
import Scene
import Ui

// One game as a row of a chart: its place, its cover, its name, and the heart of the favourites.
SceneObject {
    id: row

    // Set by the component.
    property int place: 0
    property bool titled: false
    property bool collected: false
    property bool maintained: false
    // Whether to show the variant of the cover that bears the game's title.
    readonly property bool titledCover: false

    component: "CommonMachineUnit"

    ButtonItem {
        id: button
        objectName: "UnitButton"
        anchors.fill: parent

        // The first three places stand out by a light ground.
        Rectangle {
            anchors { fill: parent; leftMargin: 4; rightMargin: 4; topMargin: 2; bottomMargin: 2 }
            visible: row.place < 3
            radius: Style.radius
            gradient: Gradient {
                orientation: Gradient.Horizontal
                GradientStop { position: 0; color: Qt.alpha(Skin.money, Math.max(0, 0.24 - 0.07 * row.place)) }
                GradientStop { position: 1; color: Qt.alpha(Skin.money, 0) }
            }
        }
        Rectangle { anchors { fill: parent; margins: 4 } visible: button.pressed; radius: Style.radius; color: Skin.surfaceRaised }
        FitLabel {
            x: 8
            width: 34
            height: parent.height
            text: row.place + 1
            horizontalAlignment: Text.AlignHCenter
            color: row.place < 3 ? Skin.money : Skin.textMuted
            font { pixelSize: row.place < 3 ? Style.display : Style.title; weight: Font.Black }
        }
        RemotePicture {
            id: cover
            objectName: "CoverImage"
            x: 48
            y: 6
            width: 45
            height: 60
            radius: Style.radiusSmall
            failIcon: "casino"
            opacity: row.maintained ? 0.4 : 1
        }
        Column {
            x: 105
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - x - 52

            Label {
                objectName: "NameText"
                width: parent.width
                wrapMode: Text.Wrap
                maximumLineCount: 2
                elide: Text.ElideRight
                font.weight: Font.DemiBold
            }
            FitLabel {
                width: parent.width
                visible: row.maintained
                textKey: "GameUnderMaintenance"
                color: Skin.warning
                font.pixelSize: Style.tiny
            }
        }
    }
    ButtonItem {
        objectName: "CollectButton"
        x: row.width - width - 6
        anchors.verticalCenter: parent.verticalCenter
        width: 44
        height: 44
        scale: pressed ? 0.85 : 1

        Icon { anchors.centerIn: parent; name: row.collected ? "favorite" : "favorite_border"; size: 22; color: row.collected ? Skin.money : Skin.textMuted }
    }
}
