import QtQuick
import Scene
import Ui

// A picture from a server: a quiet plate while it is on its way, a spinner when that takes a while, and the
// fallback (or a sign) when there is none.
PictureSlot {
    id: slot
    // Off for icons and logos, which stand free.
    property bool plate: true
    property string failIcon: "broken_image"
    // Set by the slot.
    property bool drawn: false
    readonly property int signSize: Math.min(width, height) < 100 ? Math.min(24, width, height) : 36

    fillMode: Picture.Crop

    Rectangle {
        z: -1
        anchors.fill: parent
        visible: slot.plate && !slot.drawn
        radius: slot.radius
        color: Skin.surfaceRaised
    }
    // Spinner and sign are made only when needed, because most of a list's thousand tiles never show either.
    Loader {
        anchors.centerIn: parent
        active: slot.slow
        sourceComponent: Spinner { objectName: "PictureSpinner"; size: slot.signSize }
    }
    Loader {
        anchors.centerIn: parent
        active: slot.status === PictureSlot.Failed && slot.fallback.toString() === "" && slot.failIcon !== ""  // qmllint disable
        sourceComponent: Icon {
            objectName: "PictureFailSign"
            name: slot.failIcon
            size: slot.signSize
            color: Skin.textMuted
            opacity: 0.6
        }
    }
}
