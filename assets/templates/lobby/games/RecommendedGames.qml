import QtQuick
import Scene
import Ui

SceneObject {
    id: groups

    // Set by the component: there is nothing to show, since the server didn't answer.
    property bool failed: false

    component: "GameRecommendGroup"
    implicitHeight: column.height

    Column { id: column; objectName: "GroupRoot"; width: parent.width; spacing: Style.gap }

    Template {
        objectName: "GroupTemplate"

        SceneObject {
            id: group

            property string name: ""
            property int gameCount: 0
            property bool hasTags: false

            component: "GameRecommendUnit"
            width: groups.width
            height: parts.height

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
                    x: -Style.pad
                    width: parent.width + 2 * Style.pad
                    height: 50
                    visible: group.hasTags
                    horizontal: true
                    horizontalPadding: Style.pad

                    Row { objectName: "TagRootRect"; spacing: Style.gap }
                }
                GameGrid { width: parent.width; featured: true }
                Button {
                    objectName: "ExpandButton"
                    width: parent.width
                    kind: "quiet"
                    icon: "expand_more"
                    textKey: "GameListShowAll"
                }
            }
            Template { objectName: "TagTemplate"; SelectTag {} }
        }
    }
}
