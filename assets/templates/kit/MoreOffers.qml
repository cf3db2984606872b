import QtQuick
import Scene
import Ui

// The site's activities, at the end of one.
Column {
    width: parent.width
    visible: menu.count > 1

    Label { width: parent.width; height: 28; textKey: "ActivityMoreOffers"; font.weight: Font.DemiBold }
    ActivityMenu { id: menu; objectName: "ActivityMenu"; x: -Style.pad; width: parent.width - 2 * x }
}
