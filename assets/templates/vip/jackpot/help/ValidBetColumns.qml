import QtQuick
import Scene
import Ui
import ".."

// The titles above rows of JackpotHelpUnit.
Row {
    width: parent.width

    JackpotColumnTitle { width: parent.width / 3; textKey: "PopupGameType" }
    JackpotColumnTitle { width: parent.width / 3; horizontalAlignment: Text.AlignHCenter; textKey: "PopupValidBet" }
    JackpotColumnTitle { width: parent.width / 3; horizontalAlignment: Text.AlignRight; textKey: "PopupFeedback" }
}
