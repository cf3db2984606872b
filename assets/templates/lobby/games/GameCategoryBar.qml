import QtQuick
import Scene
import Ui

// The search button, and the categories in a strip that runs out to the page's edge.
SceneObject {
    id: bar

    component: "GameCategoryList"
    implicitHeight: 76

    ButtonItem {
        id: search
        objectName: "SearchButton"
        x: -6
        width: 64
        height: bar.height
        scale: pressed ? 0.94 : 1

        Rectangle {
            x: 6
            width: 52
            height: 52
            radius: 18
            gradient: Gradient {
                GradientStop { position: 0; color: Skin.accent }
                GradientStop { position: 1; color: Skin.accentDeep }
            }

            Icon { anchors.centerIn: parent; name: "search"; size: 26; color: Skin.onAccent }
        }
        GameCategoryName { textKey: "GameSearch" }
    }

    ScrollView {
        x: search.x + search.width
        width: bar.width - x + Style.pad
        height: bar.height
        horizontal: true

        Row { objectName: "GameCategoryParent"; rightPadding: 10 }
    }

    Template {
        objectName: "UnitTemplate"

        SceneObject {
            id: entry

            property string code: ""
            readonly property string art: ({ trialplay: "ticket", RECOMMEND: "star", COLLECTION: "gem" })[code] ?? ""
            readonly property bool hasOwnIcon: art !== ""

            component: "GameCategoryUnit"
            width: 66
            height: bar.height

            ButtonItem {
                objectName: "CategoryButton"
                anchors.fill: parent
                scale: pressed ? 0.94 : 1

                Card {
                    anchors.horizontalCenter: parent.horizontalCenter
                    width: 52
                    height: 52
                    radius: 18
                    gradient: Gradient {
                        GradientStop { position: 0; color: Skin.surface }
                        GradientStop { position: 1; color: Skin.accentSoft }
                    }

                    Art { anchors.centerIn: parent; visible: entry.hasOwnIcon; name: entry.art; size: 38 }
                    RemotePicture {
                        objectName: "GameCategoryImage"
                        anchors.centerIn: parent
                        width: 40
                        height: 40
                        plate: false
                        fillMode: Picture.Fit
                        failIcon: "casino"
                    }
                }
                GameCategoryName { objectName: "NameText" }
            }
        }
    }
}
