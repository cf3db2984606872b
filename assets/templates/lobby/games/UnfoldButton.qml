import QtQuick
import Ui

// The button below a folded group's games that shows the others.
Button {
    objectName: "ExpandButton"
    width: parent.width
    kind: "quiet"
    icon: "expand_more"
    textKey: "GameListShowAll"
}
