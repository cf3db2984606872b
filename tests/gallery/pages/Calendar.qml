import QtQuick
import Scene
import Ui

WindowFrame {
    id: page
    component: "CalendarGallery"
    title: "Calendar"

    Card {
        anchors.centerIn: parent
        width: picker.width + 2 * Style.gap
        height: picker.height + 2 * Style.gap
        radius: Style.radiusLarge
        CalendarPicker { id: picker; objectName: "Picker"; anchors.centerIn: parent; width: page.width - 2 * (Style.margin + Style.gap) }
    }
}
