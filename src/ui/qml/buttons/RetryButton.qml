import QtQuick
import Scene
import Ui

// Loads again what has failed; from time to time it does so by itself.
Button {
    kind: "secondary"
    icon: "refresh"
    textKey: "ListRetry"

    AutoRetry {}
}
