import QtQuick
import Scene
import Ui

SceneObject {
    id: chests
    component: "VIPChests"
    property int count: 0
    height: body.height
    visible: false

    Column {
        id: body
        width: parent.width
        spacing: Style.gap

        SectionHeading { width: parent.width; art: "chest_open"; textKey: "VIPClubChestsTitle" }
        Grid {
            id: grid
            columns: chests.count === 4 ? 2 : Math.max(1, Math.min(3, chests.count))
            spacing: Style.gap
            Template {
                objectName: "ChestTemplate"
                VIPClubChestsUnit { width: (chests.width + Style.gap) / grid.columns - Style.gap }
            }
        }
        Paragraph { objectName: "NoDataText"; visible: chests.count === 0; textKey: "VIPClubNoChests" }
    }
}
