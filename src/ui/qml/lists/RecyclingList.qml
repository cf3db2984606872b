import QtQuick
import Scene
import Ui

// A list of any length, with a Template inside for each kind of row. In C++ it is a Part<ScrollerEX>.
ScrollerEX {
    id: recyclingList
    property real padding: 0

    horizontalPadding: padding
    verticalPadding: padding

    ScrollIndicator { view: recyclingList }
}
