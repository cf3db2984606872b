import QtQuick
import Scene
import Ui

// In place of the recommended games, when the server didn't answer.
EmptyState {
    width: parent.width
    art: "failed"
    textKey: "ListLoadFailed"

    RetryButton {
        objectName: "HomeRetryButton"
        anchors.horizontalCenter: parent.horizontalCenter
    }
}
