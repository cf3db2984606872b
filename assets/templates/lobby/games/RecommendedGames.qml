import QtQuick
import Scene
import Ui

SceneObject {
    id: groups

    // Set by the component: nothing has been loaded yet, or the server didn't answer.
    property bool loading: false
    property bool failed: false
    // How many games a group shows until it is unfolded, and the way in which it shows them.
    property int foldedCount: 6
    property Component body: GroupGrid { featured: true }
    // How far strips that slide sideways reach beyond the column on both sides.
    property real edge: Style.pad
    // The height that is left free below the first group for another block, and the place where that begins.
    property real inset: 0
    readonly property real insetY: loading ? implicitHeight
        : column.children.length > 0 ? column.children[0].ownHeight + Style.gap : 0

    component: "GameRecommendGroup"
    implicitHeight: loading ? spinner.height + 2 * Style.margin : column.height

    Spinner { id: spinner; anchors.centerIn: parent; visible: groups.loading }
    Column { id: column; objectName: "GroupRoot"; width: parent.width; spacing: Style.gap }

    Template {
        objectName: "GroupTemplate"

        SceneObject {
            id: group

            property string name: ""
            property int gameCount: 0
            property bool hasTags: false
            readonly property int foldedCount: groups.foldedCount
            readonly property bool leads: Positioner.isFirstItem
            readonly property real ownHeight: parts.height

            component: "GameRecommendUnit"
            width: groups.width
            height: ownHeight + (leads ? groups.inset : 0)

            RemotePicture {
                id: icon
                objectName: "IconImage"
                y: 8
                width: 28
                height: 28
                plate: false
                failIcon: ""
                fillMode: Picture.Fit
            }
            Column {
                id: parts
                width: parent.width

                SectionHeading {
                    width: parent.width
                    inset: icon.status === PictureSlot.Failed ? 0 : 32
                    text: group.name
                    count: group.gameCount

                    SectionLink { objectName: "LinkButton" }
                }
                ScrollView {
                    x: -groups.edge
                    width: parent.width + 2 * groups.edge
                    height: 50
                    visible: group.hasTags
                    horizontal: true
                    horizontalPadding: groups.edge

                    Row { objectName: "TagRootRect"; spacing: Style.gap }
                }
                Loader {
                    readonly property bool leads: group.leads
                    readonly property real edge: groups.edge

                    width: parent.width
                    sourceComponent: groups.body
                }
            }
            Template { objectName: "TagTemplate"; SelectTag {} }
        }
    }
}
