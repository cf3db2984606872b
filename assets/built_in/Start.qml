import QtQuick
import Scene
import Ui

// The launch screen.
SceneObject {
    id: screen
    component: "LoadDirect"
    anchors.fill: parent

    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0; color: Skin.background }
            GradientStop { position: 0.38; color: Skin.surfaceRaised }
            GradientStop { position: 0.8; color: Skin.background }
        }
    }
    // A halo of rings around the logo, with sparks on them.
    Item {
        x: screen.width / 2
        y: screen.height * 0.38
        scale: Math.min(1.4, screen.height / 844)
        // Such large rings are slow to draw, and a quick start is over before anybody could see them.
        Timer { interval: 250; running: true; onTriggered: rings.model = 3 }
        Repeater {
            id: rings
            model: 0
            Rectangle {
                anchors.centerIn: parent
                width: 340 + 96 * index
                height: width
                radius: width / 2
                color: "transparent"
                border.color: Skin.accent
                opacity: 0.22 / (1 + 1.3 * index)
            }
        }
        Repeater {
            // Ring, degrees from the top, size.
            model: [[0, -38, 9], [0, 148, 6], [1, 24, 12], [1, -156, 8], [2, -17, 6], [2, 163, 9]]
            Rectangle {
                readonly property real reach: 170 + 48 * modelData[0]
                readonly property real angle: modelData[1] * Math.PI / 180
                x: reach * Math.sin(angle) - width / 2
                y: -reach * Math.cos(angle) - width / 2
                width: modelData[2]
                height: width
                radius: 1
                rotation: 45
                antialiasing: true
                color: index % 3 === 1 ? Skin.secondary : Skin.accent
                opacity: 0.9 - 0.17 * modelData[0]
            }
        }
    }

    SceneObject {
        id: logo
        objectName: "StatePageControll"
        component: "SiteBgSiteLogoProcess"
        width: Math.min(screen.height * 0.34, screen.width - 4 * Style.margin)
        height: width * 0.4
        x: (screen.width - width) / 2
        y: screen.height * 0.38 - height * 0.85
        Item {
            objectName: "LaunchPageDynamicParent"
            x: -logo.x
            y: -logo.y
            width: screen.width
            height: screen.height
            Picture { objectName: "BackgroundImage"; visible: false; anchors.fill: parent; fillMode: Picture.Crop }
        }
        Picture {
            objectName: "LogoImage"
            anchors.fill: parent
            fillMode: Picture.Fit
        }
    }
    LaunchProgress {
        objectName: "ProgressBar"
        logoBottom: logo.y + logo.height
    }
}
