import QtQuick
import Ui

// The floating button that leads to customer service from every screen. It begins tucked into the edge, where
// it covers only the margin.
FloatingButton {
    icon: "headset_mic"
    x: parent ? parent.width - width / 2 : 0
    y: parent ? parent.height - height - 2.5 * Style.barHeight : 0
}
