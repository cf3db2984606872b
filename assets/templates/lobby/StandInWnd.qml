import QtQuick
import Scene
import Ui

WindowFrame {
    component: "StandInWnd"

    Column {
        anchors.centerIn: parent
        anchors.verticalCenterOffset: -Style.barHeight / 2
        width: Math.min(parent.width - 4 * Style.margin, 340)
        spacing: Style.pad

        Rectangle {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 112
            height: width
            radius: width / 2
            color: Qt.alpha(Skin.accent, 0.1)
            border.color: Qt.alpha(Skin.accent, 0.3)
            Icon {
                anchors.centerIn: parent
                name: "auto_awesome"
                size: 52
                color: Skin.accent
            }
        }
        Label {
            width: parent.width
            textKey: "StandInWndHeading"
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            font.pixelSize: Style.title
            font.weight: Font.DemiBold
        }
        Label {
            width: parent.width
            textKey: "StandInWndContent"
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            color: Skin.textMuted
            bottomPadding: Style.gap
        }
        Button {
            objectName: "BackButton"
            anchors.horizontalCenter: parent.horizontalCenter
            width: 200
            kind: "secondary"
            textKey: "StandInWndBackBtn"
        }
    }
}
