import QtQuick
import Scene
import Ui

// The search button and the categories as words in a line.
SceneObject {
    id: bar

    // How far the line reaches beyond the bar's right end.
    property real edge: Style.pad

    component: "GameCategoryList"
    implicitHeight: 48

    ButtonItem {
        id: search
        objectName: "SearchButton"
        width: 48
        height: 48
        scale: pressed ? 0.94 : 1

        Rectangle { anchors { fill: parent; margins: 4 } radius: 20; color: Skin.surfaceRaised }
        Icon { anchors.centerIn: parent; name: "search"; color: Skin.accent }
    }
    ScrollView {
        x: search.width + 4
        width: bar.width - x + bar.edge
        height: bar.height
        horizontal: true

        Row { objectName: "GameCategoryParent"; spacing: 6; rightPadding: Style.pad }
    }

    Template {
        objectName: "UnitTemplate"

        GameCategoryUnit {
            id: category
            width: name.x + Math.ceil(name.implicitWidth) + 14
            height: bar.height

            Rectangle {
                anchors { fill: parent; topMargin: 4; bottomMargin: 4 }
                radius: 20
                color: category.pressed ? Skin.accentSoft : Skin.surface
            }
            GameCategoryPicture { x: 10; anchors.verticalCenter: parent.verticalCenter; size: 24; entry: category }
            Label { id: name; objectName: "NameText"; x: 40; height: parent.height; font { pixelSize: Style.caption; weight: Font.DemiBold } }
        }
    }
}
