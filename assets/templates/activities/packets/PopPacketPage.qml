import QtQuick
import Scene
import Ui

SceneObject {
    component: "PopPacketPage"
    anchors.fill: parent
    shield: true

    ButtonItem {
        objectName: "BackgroundButton"
        anchors.fill: parent
        interactable: packet.ready

        Rectangle {
            anchors.fill: parent
            color: Skin.overlay

            NumberAnimation on opacity { from: 0; to: 1; duration: Style.smooth }
        }
    }
    SafeArea { id: safe }
    PacketComponent {
        id: packet

        objectName: "Packet"
        anchors.centerIn: safe
        size: Math.min(420, safe.height * 0.58, safe.width * 1.05)
    }
    IconButton {
        objectName: "CloseButton"
        anchors { horizontalCenter: safe.horizontalCenter; top: packet.bottom; topMargin: Style.pad + packet.sunk }
        visible: packet.ready
        interactable: !packet.opening
        icon: "close"
        color: Skin.onHero

        Rectangle { z: -1; anchors.centerIn: parent; width: 40; height: 40; radius: 20; color: Skin.heroDeep; border { width: 1; color: Skin.onHeroMuted } }
    }
}
