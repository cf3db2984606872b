import QtQuick
import Scene
import Ui

// The loading overlay: a spinner, or one of three wipes over a frozen picture of the screen.
CanvasObject {
    id: overlay
    component: "UILoading"
    anchors.fill: parent
    sortingOrder: 5000
    shield: true

    Picture {
        objectName: "BlackMaskImage"
        anchors.fill: parent
    }

    SceneObject {
        objectName: "ScreenTransitionAnim"
        component: "ScreenTransition"
        anchors.fill: parent

        // A curtain with bright edges crosses the screen.
        LoadingWipe {
            id: sweep
            Rectangle {
                width: parent.width
                height: parent.height
                x: (1 - sweep.way) * width
                color: Skin.background
                Rectangle { anchors.right: parent.left; width: 2; height: parent.height; color: Skin.accent }
                Rectangle { anchors.left: parent.right; width: 2; height: parent.height; color: Skin.accent }
            }
        }
        // Two doors meet in the middle.
        LoadingWipe {
            id: doors
            Repeater {
                model: 2
                Rectangle {
                    width: doors.width
                    height: Math.ceil(doors.height / 2 * doors.cover)
                    y: index === 0 ? 0 : doors.height - height
                    color: Skin.background
                    Rectangle {
                        y: index === 0 ? parent.height - height : 0
                        width: parent.width
                        height: 2
                        color: Skin.accent
                        opacity: Math.min(1, 6 * (1 - doors.cover))
                    }
                }
            }
        }
        // Bands slide in one after the other.
        LoadingWipe {
            id: bands
            Repeater {
                model: 6
                Rectangle {
                    readonly property int half: bands.way > 1 ? 1 : 0
                    readonly property real own: Math.max(0, Math.min(1, 1.5 * (bands.way - half) - index / 10))
                    width: bands.width
                    height: Math.ceil(bands.height / 6)
                    x: (1 - half - own) * width
                    y: index * height
                    color: Skin.background
                }
            }
        }
        Spinner {
            objectName: "ProgressDialAnimator"
            anchors.centerIn: parent
            size: 44
        }
    }

    // A quick answer goes by without a flash.
    Rectangle {
        id: waiting
        objectName: "GlobalLoading"
        anchors.fill: parent
        color: Qt.alpha(Skin.overlay, 0.4)
        SequentialAnimation on opacity {
            running: waiting.visible
            PropertyAction { value: 0 }
            PauseAnimation { duration: Style.quick }
            NumberAnimation { to: 1; duration: Style.smooth }
        }
        Card {
            anchors.centerIn: parent
            width: 88
            height: 88
            radius: Style.radiusLarge
            Spinner {
                anchors.centerIn: parent
                size: 44
            }
        }
    }

    Template {
        objectName: "PictureLoadingTemplate"
        SceneObject {
            anchors.fill: parent
            Spinner {
                anchors.centerIn: parent
                size: 24
                color: Skin.textMuted
            }
        }
    }
}
