import QtQuick
import Scene
import Ui

// The launch screen's words and its bar. The name stands below the logo, which ends at logoBottom.
SceneObject {
    id: launch
    property real logoBottom: height / 2

    component: "LoadingProgressBar"
    anchors.fill: parent

    FitLabel {
        id: name
        objectName: "LogoText"
        y: launch.logoBottom
        width: parent.width - 2 * Style.margin
        anchors.horizontalCenter: parent.horizontalCenter
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Style.title
        font.weight: Font.DemiBold
        minimumPixelSize: Style.body
    }
    Label {
        objectName: "RemindText"
        anchors { top: name.bottom; topMargin: Style.gap; horizontalCenter: parent.horizontalCenter }
        width: name.width
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
        lineHeight: 1.25
        color: Skin.textMuted
        font.pixelSize: Style.caption
    }

    Label {
        objectName: "LoadStateText"
        anchors { left: bar.left; right: percentage.left; rightMargin: Style.pad; bottom: bar.top; bottomMargin: 10 }
        wrapMode: Text.Wrap
        color: Skin.textMuted
        font.pixelSize: Style.caption
    }
    Label {
        id: percentage
        objectName: "PercentageText"
        anchors { right: bar.right; bottom: bar.top; bottomMargin: 9 }
        width: 56
        horizontalAlignment: Text.AlignRight
        color: Skin.accent
        font.pixelSize: Style.heading
        font.weight: Font.DemiBold
    }
    ProgressBar {
        id: bar
        objectName: "Progress"
        width: Math.min(parent.width - 4 * Style.margin, 420)
        anchors { bottom: parent.bottom; bottomMargin: parent.height * 0.11; horizontalCenter: parent.horizontalCenter }
    }
    Label {
        objectName: "VersionText"
        anchors { bottom: parent.bottom; bottomMargin: Style.margin; horizontalCenter: parent.horizontalCenter }
        width: name.width
        horizontalAlignment: Text.AlignHCenter
        color: Skin.textMuted
        font.pixelSize: Style.tiny
    }
}
