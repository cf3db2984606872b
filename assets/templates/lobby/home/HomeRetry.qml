import QtQuick
import Scene
import Ui

// Stands in place of the recommended games when the server didn't answer, and offers another try.
EmptyState {
    width: parent.width
    art: "failed"
    textKey: "ListLoadFailed"

    RetryButton {
        objectName: "HomeRetryButton"
        anchors.horizontalCenter: parent.horizontalCenter
    }
}
