import QtQuick
import Scene
import Ui

SceneObject {
    id: tile

    // A wide cover is a banner that speaks for itself.
    readonly property bool banner: cover.hasPicture && cover.implicitWidth > 1.6 * cover.implicitHeight

    component: "OtherLinkUnit"
    height: 64

    ButtonItem {
        id: button
        objectName: "UnitButton"
        anchors.fill: parent

        Card { anchors.fill: parent; color: button.pressed ? Skin.surfaceRaised : Skin.surface }
        RemotePicture {
            id: cover
            objectName: "UnitImage"
            x: 10
            y: 12
            width: tile.banner ? tile.width - 2 * x : 40
            height: 40
            radius: Style.radiusSmall
            fillMode: Picture.Fit
            failIcon: ""

            Icon { anchors.centerIn: parent; visible: !cover.hasPicture && !cover.slow; name: "link"; color: Skin.accent }
        }
        Label {
            objectName: "NameText"
            x: 58
            width: parent.width - x - Style.gap
            height: parent.height
            visible: !tile.banner
            wrapMode: Text.Wrap
            maximumLineCount: 2
            elide: Text.ElideRight
            font { pixelSize: Style.caption; weight: Font.DemiBold }
        }
    }
}
