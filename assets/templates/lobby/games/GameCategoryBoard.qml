import QtQuick
import Scene
import Ui

// The search button and all categories at one look, three in a row.
SceneObject {
    id: board

    readonly property real unitWidth: Math.floor((width - 2 * entries.spacing) / 3)

    component: "GameCategoryList"
    implicitHeight: entries.height

    Flow {
        id: entries
        objectName: "GameCategoryParent"
        width: parent.width
        spacing: Style.gap

        ButtonItem {
            objectName: "SearchButton"
            width: board.unitWidth
            height: 52
            scale: pressed ? 0.94 : 1

            Rectangle {
                anchors.fill: parent
                radius: Style.radius
                gradient: Gradient {
                    GradientStop { position: 0; color: Skin.accent }
                    GradientStop { position: 1; color: Skin.accentDeep }
                }
            }
            Icon { x: 10; anchors.verticalCenter: parent.verticalCenter; name: "search"; size: 26; color: Skin.onAccent }
            GameCategoryName { x: 44; y: 0; width: parent.width - x - 6; height: parent.height; horizontalAlignment: Text.AlignLeft; textKey: "GameSearch"; color: Skin.onAccent }
        }
    }

    Template {
        objectName: "UnitTemplate"

        GameCategoryUnit {
            id: category
            width: board.unitWidth
            height: 52

            JewelCard { anchors.fill: parent; turn: 0.08 * category.Positioner.index }
            GameCategoryPicture { x: 4; anchors.verticalCenter: parent.verticalCenter; size: 38; entry: category }
            GameCategoryName { objectName: "NameText"; x: 46; y: 0; width: parent.width - x - 6; height: parent.height; horizontalAlignment: Text.AlignLeft; color: Skin.onHero }
        }
    }
}
