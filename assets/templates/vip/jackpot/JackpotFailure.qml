import QtQuick
import Scene
import Ui

EmptyState {
    width: parent.width
    art: "failed"
    textKey: "JackpotLoadFailed"

    Button { objectName: "ReloadButton"; anchors.horizontalCenter: parent.horizontalCenter; kind: "secondary"; icon: "refresh"; textKey: "ListRetry" }
}
