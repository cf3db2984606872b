import QtQuick
import Ui

// The way to customer service from every screen.
FloatingButton {
    icon: "headset_mic"
    x: parent ? parent.width - width : 0
    y: parent ? parent.height - height - 2 * Style.barHeight + Style.pad : 0
}
