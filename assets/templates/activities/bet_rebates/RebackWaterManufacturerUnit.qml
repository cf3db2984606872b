import QtQuick
import Scene
import Ui

// A provider by its cover; without one, by its logo and name.
ListCell {
    component: "RebackWaterManufacturerUnit"
    autoTriggerZone: true
    card: true
    scale: pressed ? 0.98 : 1
    Behavior on scale { NumberAnimation { duration: Style.quick } }

    Item {
        objectName: "NoneImageObj"
        anchors.fill: parent
        visible: !cover.hasPicture
        HeroCard {
            id: plate
            x: 10
            y: 10
            width: height
            height: parent.height - 20
            radius: Style.radius - 2
            Rays { anchors.centerIn: parent; size: parent.height; turns: false; opacity: 0.6 }
            RemotePicture { objectName: "Logo"; anchors { fill: parent; margins: 16 } plate: false; failIcon: "casino"; fillMode: Picture.Fit }
        }
        Label {
            objectName: "ProviderName"
            anchors { left: plate.right; right: go.left; margins: Style.pad; verticalCenter: parent.verticalCenter }
            font { pixelSize: Style.heading + 1; weight: Font.Bold }
        }
        Rectangle {
            id: go
            anchors { right: parent.right; rightMargin: Style.pad; verticalCenter: parent.verticalCenter }
            width: 40
            height: 40
            radius: 20
            color: Skin.accentSoft
            Icon { anchors.centerIn: parent; name: "chevron_right"; color: Skin.accent }
        }
    }
    RemotePicture { id: cover; objectName: "ManufacturerIcon"; anchors.fill: parent; radius: Style.radius; plate: false; failIcon: "" }
}
