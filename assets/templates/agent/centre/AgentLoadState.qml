import QtQuick
import Scene
import Ui

// Stands in place of data that haven't come. phase: "loading", "failed", "empty", or "ready", in which it
// takes no room.
Item {
    id: notice
    property string phase: "loading"

    width: parent.width
    implicitHeight: phase === "loading" ? 140 : sign.implicitHeight
    visible: phase !== "ready"

    Spinner { anchors.centerIn: parent; visible: notice.phase === "loading" }
    EmptyState {
        id: sign
        anchors.fill: parent
        visible: notice.phase !== "loading"
        art: notice.phase === "failed" ? "failed" : "empty"
        textKey: notice.phase === "failed" ? "AgentLoadFailed" : "ListNoData"
        RetryButton { objectName: "ReloadButton"; anchors.horizontalCenter: parent.horizontalCenter; visible: notice.phase === "failed" }
    }
}
