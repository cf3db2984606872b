import QtQuick
import Scene
import Ui

// Shows the spinner, and each wipe while it covers the screen.
WindowFrame {
    component: "LoadingOverlaysPage"
    titleKey: "DepositPageTitle"

    Grid {
        id: grid
        anchors.fill: parent
        anchors.margins: Style.pad
        columns: 2
        spacing: Style.pad

        Repeater {
            model: 4
            Rectangle {
                width: (grid.width - grid.spacing) / 2
                height: (grid.height - grid.spacing) / 2
                color: Skin.surfaceRaised
                clip: true

                Button { x: Style.gap; y: Style.gap; width: parent.width - 2 * x; textKey: "DepositPageTitle" }
                LoadingOverlay { objectName: "Overlay" }
            }
        }
    }
}
