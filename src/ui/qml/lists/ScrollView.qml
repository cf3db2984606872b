import QtQuick
import Scene
import Ui

// A page that scrolls. In C++ it is a Part<ScrollViewItem>.
//
//     ScrollView { anchors.fill: parent; padding: Style.margin; Column { width: parent.width; ... } }
ScrollViewEX {
    id: scrollView
    property real padding: 0

    horizontalPadding: padding
    verticalPadding: padding

    ScrollIndicator { view: scrollView }
}
