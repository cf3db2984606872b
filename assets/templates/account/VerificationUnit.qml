import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    component: "VerificationUnit"
    titleKey: "VerificationTitle"
    cardWidth: Math.min(width - 2 * Style.margin, 380)

    component Page: SceneObject {
        id: page
        property bool locked: false
        // The size of the captcha's picture, in the server's pixels.
        property size backgroundSize: Qt.size(600, 360)
        readonly property real pixel: width / backgroundSize.width
        readonly property real pictureHeight: backgroundSize.height * pixel
        visible: false
        width: parent.width

        Picture {
            objectName: "BackgroundImage"
            width: parent.width
            height: page.pictureHeight
            radius: Style.radiusSmall
        }
    }
    component RefreshButton: IconButton {
        objectName: "RefreshBtn"
        icon: "refresh"
        color: Skin.textMuted
    }

    Column {
        width: popup.bodyWidth

        Paragraph { objectName: "ReasonText"; visible: text !== ""; bottomPadding: 12; horizontalAlignment: Text.AlignHCenter }
        Item {
            objectName: "Loading"
            width: parent.width
            height: 240
            Spinner { anchors.centerIn: parent }
        }

        Column {
            objectName: "Unavailable"
            visible: false
            width: parent.width
            spacing: Style.pad
            Icon { anchors.horizontalCenter: parent.horizontalCenter; name: "broken_image"; size: 48; color: Skin.textMuted }
            Label {
                width: parent.width
                textKey: "VerificationUnavailable"
                color: Skin.textMuted
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
            }
            RetryButton { objectName: "RetryBtn"; width: parent.width; textKey: "VerificationRetry" }
        }

        Page {
            id: slide
            objectName: "SlidePage"
            component: "VerificationSlide"
            property size puzzleSize
            // "idle", "pressed", "success" or "failure"
            property string phase: "idle"
            readonly property bool judged: phase === "success" || phase === "failure"
            readonly property color tone: phase === "success" ? Skin.success : phase === "failure" ? Skin.danger : Skin.accent
            height: track.y + track.height

            Picture {
                objectName: "PuzzleImage"
                width: slide.puzzleSize.width * slide.pixel
                height: slide.puzzleSize.height * slide.pixel
            }
            Rectangle {
                anchors.centerIn: refresh
                width: 34
                height: 34
                radius: 17
                color: Skin.overlay
            }
            RefreshButton { id: refresh; anchors.right: parent.right; size: 22; color: Skin.onHero; interactable: !slide.locked }

            Rectangle {
                id: track
                objectName: "DragFrameRect"
                y: slide.pictureHeight + Style.pad
                width: parent.width
                height: Style.touch + 4
                radius: Style.radius
                color: Skin.background
                border.color: Skin.line

                Rectangle {
                    width: handle.x + handle.width
                    height: parent.height
                    radius: parent.radius
                    color: slide.tone
                    opacity: 0.25
                }
                Label {
                    objectName: "DragTextObj"
                    visible: handle.x === 0
                    anchors.fill: parent
                    anchors.leftMargin: handle.width + Style.gap
                    anchors.rightMargin: Style.gap
                    textKey: "VerificationSlideHint"
                    color: Skin.textMuted
                    font.pixelSize: Style.caption
                    horizontalAlignment: Text.AlignHCenter
                    wrapMode: Text.Wrap
                }
                TouchArea {
                    id: handle
                    objectName: "DragBtn"
                    width: 56
                    height: parent.height
                    Rectangle {
                        anchors.fill: parent
                        radius: Style.radius
                        color: slide.phase === "pressed" ? Skin.accentDeep : slide.tone
                    }
                    Icon {
                        objectName: slide.phase === "success" ? "SuccessResult" : slide.phase === "failure" ? "FailureResult" : ""
                        anchors.centerIn: parent
                        visible: !waiting.visible
                        name: slide.phase === "success" ? "check" : slide.phase === "failure" ? "close" : "arrow_forward"
                        color: Skin.onAccent
                    }
                    Spinner { id: waiting; anchors.centerIn: parent; visible: slide.locked && !slide.judged; size: 22; color: Skin.onAccent }
                }
                Icon {
                    id: finger
                    objectName: "FingerObj"
                    y: parent.height * 0.6
                    name: "touch_app"
                    size: 32
                    opacity: 0

                    SequentialAnimation {
                        running: finger.visible
                        loops: Animation.Infinite
                        PropertyAction { target: finger; property: "x"; value: 16 }
                        NumberAnimation { target: finger; property: "opacity"; from: 0; to: 1; duration: 200 }
                        PauseAnimation { duration: 100 }
                        NumberAnimation { target: finger; property: "x"; to: track.width * 0.65; duration: 1000; easing.type: Easing.InOutQuad }
                        NumberAnimation { target: finger; property: "opacity"; to: 0; duration: 200 }
                    }
                }
            }
        }

        Page {
            id: word
            objectName: "WordPage"
            component: "VerificationWord"
            height: pictureHeight + Style.touch

            RefreshButton { anchors.right: parent.right; y: word.pictureHeight }
            Icon { objectName: "WordSuccess"; visible: false; y: word.pictureHeight + 12; name: "check"; color: Skin.success }
            Icon { objectName: "WordFailure"; visible: false; y: word.pictureHeight + 12; name: "close"; color: Skin.danger }
            Template {
                objectName: "WorldPointTemplate"
                SceneObject {
                    component: "VerificationWorldPoint"
                    Rectangle { anchors.fill: parent; radius: width / 2; color: Skin.accent }
                    Label { objectName: "IndexText"; anchors.centerIn: parent; color: Skin.onAccent }
                }
            }
        }

        Page {
            id: digit
            objectName: "DigitPage"
            component: "VerificationDigit"
            property bool passed: false
            height: confirm.y + confirm.height

            TextField {
                id: answer
                objectName: "DigitInputField"
                y: digit.pictureHeight + Style.pad
                width: parent.width - Style.touch - 4
                placeholderKey: "VerificationDigitHint"
                inputMethodHints: Qt.ImhNoPredictiveText | Qt.ImhNoAutoUppercase
                readOnly: digit.passed
                font.letterSpacing: 4
            }
            RefreshButton { anchors.right: parent.right; anchors.verticalCenter: answer.verticalCenter; interactable: !digit.locked }
            Button {
                id: confirm
                objectName: "ConfirmBtn"
                y: answer.y + answer.height + Style.pad
                width: parent.width
                textKey: "Confirm"
                icon: digit.passed ? "check" : ""
                busy: digit.locked && !digit.passed
            }
        }
    }
}
