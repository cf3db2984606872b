import QtQuick
import Scene
import Ui

// The envelope of a red packet. It jumps in and beckons, and its seal spins while it is being opened. Then
// the flap swings up and the card rises. "face" is "waiting", "prize", "empty", or "" while it is away.
SceneObject {
    id: packet

    property real size: 400
    property string face: ""
    property string title: ""
    property bool opening: false
    property bool hasVipBonus: false
    // Tells where the money of the packet was booked.
    property string terms: ""
    // False while the money lies nowhere yet, so that there is no place to lead to.
    property bool booked: true
    readonly property bool open: face === "prize" || face === "empty"
    readonly property bool ready: face !== "" && !entry.running
    // How far the flap has swung up, and then how far the card has risen, both from 0 to 1.
    property real flapped: 0
    property real risen: 0
    // How far the envelope sinks to make room for the card.
    readonly property real sunk: size * 0.08 * risen

    component: "PacketComponent"
    width: size * 0.72
    height: size
    visible: face !== ""
    onFaceChanged: {
        reveal.stop()
        flapped = risen = 0
        if (face === "waiting") entry.restart()
        else if (face !== "") reveal.start()
    }

    ParallelAnimation {
        id: entry

        NumberAnimation { target: packet; property: "opacity"; from: 0.1; to: 1; duration: 300 }
        NumberAnimation { target: packet; property: "scale"; from: 0.1; to: 1; duration: 300; easing.type: Easing.OutBack }
    }
    SequentialAnimation {
        id: reveal

        NumberAnimation { target: packet; property: "flapped"; to: 1; duration: 260; easing.type: Easing.InOutQuad }
        ScriptAction { script: if (packet.face === "prize") burst.play() }
        NumberAnimation { target: packet; property: "risen"; to: 1; duration: 420; easing.type: Easing.OutBack }
    }
    Rays { anchors.centerIn: parent; anchors.verticalCenterOffset: -packet.size * 0.3 * packet.risen; size: packet.size * 1.4; visible: packet.face !== "empty" }
    Item {
        id: envelope

        y: packet.sunk
        width: packet.width
        height: packet.height
        rotation: packet.open ? 0 : 3 * Math.sin(beckon.phase * 6 * Math.PI) * Math.sin(beckon.phase * Math.PI)

        Pulse { id: beckon; visible: !packet.open; seconds: 0.7; pause: 2.2 }
        SceneObject { anchors.fill: parent; shield: true }
        Art { anchors.centerIn: parent; name: "packet_back"; size: packet.size }
        Art {
            z: packet.flapped < 0.6 ? 3 : 0
            anchors.centerIn: parent
            name: "packet_flap"
            size: packet.size
            transform: Scale { origin.y: packet.size * 0.02; yScale: 1 - 1.62 * packet.flapped }
        }
        Card {
            x: packet.size * 0.04
            y: packet.size * (0.04 - 0.2 * packet.risen)
            z: 1
            width: parent.width - 2 * x
            height: packet.size * 0.68
            visible: packet.open
            border { width: 2; color: Skin.goldDeep }

            Column {
                x: Style.gap
                y: (packet.size * 0.52 - height) / 2
                width: parent.width - 2 * x
                opacity: Math.min(1, 2 * packet.risen)
                spacing: 2

                Art { anchors.horizontalCenter: parent.horizontalCenter; name: packet.face === "prize" ? "coins" : "empty"; size: packet.size * 0.17 }
                Paragraph {
                    textKey: packet.face === "prize" ? "CongratulationsGet" : "PacketDidNotPrize"
                    horizontalAlignment: Text.AlignHCenter
                    color: Skin.text
                    lineHeight: 1
                    font { pixelSize: Style.body; weight: Font.DemiBold }
                }
                CountUp { objectName: "AmountText"; pops: true; width: parent.width; visible: packet.face === "prize"; horizontalAlignment: Text.AlignHCenter; font { pixelSize: packet.size * 0.11; weight: Font.Black } }
                Row {
                    objectName: "VipNode"
                    anchors.horizontalCenter: parent.horizontalCenter
                    visible: packet.face === "prize" && packet.hasVipBonus
                    spacing: 6

                    Art { name: "crown"; size: 20 }
                    Label { objectName: "VipNameText"; width: Math.min(implicitWidth, packet.width * 0.4); height: 20; color: Skin.textMuted; font.pixelSize: Style.caption }
                    Label { objectName: "VipBonusText"; height: 20; color: Skin.money; font.weight: Font.Bold }
                }
            }
        }
        Art { z: 2; anchors.centerIn: parent; name: "packet_pocket"; size: packet.size }
        Label {
            objectName: "WaitingPrizeTitleName"
            // Once the packet is open, the title stands between two stars of the picture.
            x: packet.size * (packet.open ? 0.12 : 0.06)
            y: packet.size * (packet.open ? 0.52 : 0.13)
            z: 4
            width: parent.width - 2 * x
            height: packet.size * (terms.visible ? 0.07 : packet.open ? 0.17 : 0.21)
            opacity: packet.open ? Math.min(1, packet.risen) : 1
            text: packet.title
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            elide: Text.ElideRight
            fontSizeMode: Text.Fit
            minimumPixelSize: Style.caption
            color: Skin.onHero
            font { pixelSize: packet.open ? Style.heading : Style.title + 4; weight: Font.Black }
        }
        Label {
            id: terms

            objectName: "TermsText"
            x: packet.size * 0.06
            y: packet.size * 0.59
            z: 4
            width: parent.width - 2 * x
            height: packet.size * 0.12
            visible: packet.face === "prize" && text !== ""
            opacity: Math.min(1, packet.risen)
            text: packet.terms
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            elide: Text.ElideRight
            fontSizeMode: Text.Fit
            minimumPixelSize: Style.tiny
            color: Skin.onHero
            font.pixelSize: Style.caption
        }
        Paragraph {
            x: packet.size * 0.07
            y: packet.size * 0.68
            z: 4
            width: parent.width - 2 * x
            visible: !packet.open
            textKey: "PacketTapToOpen"
            horizontalAlignment: Text.AlignHCenter
            color: Skin.onHero
            font.pixelSize: Style.body
        }
        ButtonItem {
            id: seal

            objectName: "RobButton"
            x: (parent.width - width) / 2
            y: packet.size * 0.49 - height / 2
            z: 4
            width: packet.size * 0.25
            height: width
            visible: !packet.open
            scale: pressed ? 0.92 : 1 + 0.08 * Math.sin(beckon.phase * Math.PI)
            transform: Scale { origin.x: seal.width / 2; xScale: packet.opening ? Math.abs(Math.cos(spin.phase * Math.PI)) : 1 }

            Pulse { id: spin; visible: packet.opening; seconds: 0.35 }
            Rectangle {
                anchors.fill: parent
                radius: width / 2
                border { width: 3; color: Qt.lighter(Skin.gold, 1.3) }
                gradient: Gradient {
                    GradientStop { position: 0; color: Skin.gold }
                    GradientStop { position: 1; color: Skin.goldDeep }
                }
            }
            Rectangle { anchors { fill: parent; margins: 8 } radius: width / 2; color: "transparent"; border { width: 1; color: Qt.alpha(Skin.onGold, 0.3) } }
            FitLabel {
                anchors { fill: parent; margins: 13 }
                textKey: "PacketOpen"
                horizontalAlignment: Text.AlignHCenter
                color: Skin.onGold
                font { pixelSize: Style.title + 2; weight: Font.Black }
            }
        }
        Row {
            id: buttons

            readonly property real each: view.visible ? (width - spacing) / 2 : width

            x: packet.size * (view.visible ? 0.05 : 0.1)
            y: packet.size * 0.72
            z: 4
            width: parent.width - 2 * x
            visible: packet.open && packet.risen > 0.5
            spacing: Style.gap

            Button { id: view; objectName: "PacketViewButton"; width: buttons.each; visible: packet.face === "prize" && packet.booked; interactable: packet.terms !== ""; kind: "secondary"; textKey: "Check" }
            Button { objectName: "PacketConfirmButton"; width: buttons.each; kind: "gold"; textKey: "Confirm" }
        }
        Burst { id: burst; x: parent.width / 2; y: packet.size * 0.1; z: -1; reach: packet.size * 0.7; playsAtOnce: false }
    }
}
