import QtQuick
import Scene
import Ui
import ".."

// The titles above rows of JackpotHelpUnit, which has columns of the same widths.
Row {
    width: parent.width

    JackpotColumnTitle { width: 0.28 * parent.width; textKey: "PopupGameType" }
    JackpotColumnTitle { width: 0.32 * parent.width; horizontalAlignment: Text.AlignHCenter; textKey: "PopupValidBet" }
    JackpotColumnTitle { width: 0.4 * parent.width; horizontalAlignment: Text.AlignRight; textKey: "PopupFeedback" }
}
