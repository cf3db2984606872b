import QtQuick
import Scene
import Ui

// Stands in for every popup that has no screen of its own yet.
PopupFrame {
    component: "StandInWnd"
    closable: false

    Column {
        width: parent.width
        spacing: Style.pad

        Icon { width: parent.width; height: 64; name: "auto_awesome"; size: 44; color: Skin.accent }
        Label {
            width: parent.width
            textKey: "StandInWndContent"
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            color: Skin.textMuted
        }
        Button { objectName: "BackButton"; width: parent.width; kind: "secondary"; textKey: "StandInWndBackBtn" }
    }
}
