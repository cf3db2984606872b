import QtQuick
import Ui

LoadFailure {
    width: parent.width
    textKey: "JackpotLoadFailed"
}
