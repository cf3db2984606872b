import QtQuick
import Scene
import Ui

// The line below a list's rows. kind: "loading", "end" or "failed".
Item {
    id: note
    property string kind: "end"
    property string textKey: ({ loading: "ListLoadingMore", end: "ListNoMore", failed: "ListTapToRetry" })[kind]

    implicitHeight: Style.barHeight

    Row {
        anchors.centerIn: parent
        spacing: Style.gap
        Rectangle { visible: note.kind === "end"; width: 28; height: 1; color: Skin.line
                    anchors.verticalCenter: parent.verticalCenter }
        Spinner { visible: note.kind === "loading"; size: 20; anchors.verticalCenter: parent.verticalCenter }
        Icon {
            visible: note.kind === "failed"
            name: "refresh"
            size: 20
            color: Skin.accent
            anchors.verticalCenter: parent.verticalCenter
        }
        FitLabel {
            width: Math.min(implicitWidth, note.width - 2 * (28 + Style.gap))
            textKey: note.textKey
            color: note.kind === "failed" ? Skin.accent : Skin.textMuted
            font.pixelSize: Style.caption
            anchors.verticalCenter: parent.verticalCenter
        }
        Rectangle { visible: note.kind === "end"; width: 28; height: 1; color: Skin.line
                    anchors.verticalCenter: parent.verticalCenter }
    }
}
