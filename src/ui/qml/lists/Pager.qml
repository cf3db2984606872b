import QtQuick
import Scene
import Ui

// Pages side by side, one swipe for each. A template without a width is as wide as the view.
RecyclingList {
    horizontal: true
    snap: RangeSnap { animated: true }
}
