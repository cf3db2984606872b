import QtQuick
import Ui

// Below the games that a folded group shows.
Button {
    objectName: "ExpandButton"
    width: parent.width
    kind: "quiet"
    icon: "expand_more"
    textKey: "GameListShowAll"
}
