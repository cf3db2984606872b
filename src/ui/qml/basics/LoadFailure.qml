import QtQuick
import Scene
import Ui

// Says, in the middle of its area, that something couldn't be loaded, and offers another try.
EmptyState {
    art: "failed"
    textKey: "ListLoadFailed"

    RetryButton { objectName: "ReloadButton"; anchors.horizontalCenter: parent.horizontalCenter }
}
