import QtQuick
import Scene
import Ui

// The search button, and the categories in a strip that runs out to the page's edge.
SceneObject {
    id: bar

    // How far the strip reaches beyond the bar's right end.
    property real edge: Style.pad

    component: "GameCategoryList"
    implicitHeight: 88

    ButtonItem {
        id: search
        objectName: "SearchButton"
        x: -4
        width: 70
        height: bar.height
        scale: pressed ? 0.94 : 1

        Rectangle {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 62
            height: 62
            radius: 20
            gradient: Gradient {
                GradientStop { position: 0; color: Skin.accent }
                GradientStop { position: 1; color: Skin.accentDeep }
            }

            Icon { anchors.centerIn: parent; name: "search"; size: 30; color: Skin.onAccent }
        }
        GameCategoryName { textKey: "GameSearch" }
    }

    ScrollView {
        x: search.x + search.width
        width: bar.width - x + bar.edge
        height: bar.height
        horizontal: true

        Row { objectName: "GameCategoryParent"; rightPadding: 10 }
    }

    Template {
        objectName: "UnitTemplate"

        GameCategoryUnit {
            id: category
            width: 70
            height: bar.height

            JewelCard {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 62
                height: 62
                radius: 20
                turn: 0.14 * category.Positioner.index

                GameCategoryPicture { anchors.centerIn: parent; entry: category }
            }
            GameCategoryName { objectName: "NameText" }
        }
    }
}
