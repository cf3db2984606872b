import QtQuick
import Scene
import Ui

// The categories below each other, for the side of a page. It scrolls where it is lower than they are.
SceneObject {
    id: rail

    component: "GameCategoryList"
    implicitWidth: 70
    implicitHeight: entries.implicitHeight + 2 * view.y
    width: implicitWidth

    Card { anchors.fill: parent; radius: 18 }
    ScrollView {
        id: view
        y: 4
        width: parent.width
        height: parent.height - 2 * y

        Column {
            id: entries
            width: parent.width
            spacing: 2

            ButtonItem {
                objectName: "SearchButton"
                x: 4
                width: rail.width - 8
                height: 62
                scale: pressed ? 0.94 : 1

                Rectangle {
                    anchors.fill: parent
                    radius: Style.radius
                    gradient: Gradient {
                        GradientStop { position: 0; color: Skin.accent }
                        GradientStop { position: 1; color: Skin.accentDeep }
                    }
                }
                Icon { anchors.horizontalCenter: parent.horizontalCenter; y: 8; name: "search"; size: 28; color: Skin.onAccent }
                GameCategoryName { y: 38; textKey: "GameSearch"; color: Skin.onAccent }
            }
            Column { objectName: "GameCategoryParent"; spacing: 2 }
        }
    }

    Template {
        objectName: "UnitTemplate"

        GameCategoryUnit {
            id: category
            x: 4
            width: rail.width - 8
            height: 62

            Rectangle { anchors.fill: parent; radius: Style.radius; color: category.pressed ? Skin.accentSoft : "transparent" }
            GameCategoryPicture { anchors.horizontalCenter: parent.horizontalCenter; y: 4; size: 36; entry: category }
            GameCategoryName { objectName: "NameText"; y: 40 }
        }
    }
}
