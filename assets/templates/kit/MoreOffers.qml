import QtQuick
import Scene
import Ui

// The strip at the end of an activity's page that leads to the site's other activities.
Column {
    width: parent.width
    visible: menu.count > 1

    Label { width: parent.width; height: 28; textKey: "ActivityMoreOffers"; font.weight: Font.DemiBold }
    ActivityMenu { id: menu; objectName: "ActivityMenu"; x: -Style.pad; width: parent.width - 2 * x }
}
