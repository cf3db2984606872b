import QtQuick
import Scene
import Ui

SceneObject {
    property int count: 0

    component: "HorizontalActivityMenu"
    implicitHeight: 84

    RecyclingList {
        objectName: "LoopScroller"
        anchors.fill: parent
        horizontal: true
        spacing: Style.gap
        horizontalPadding: Style.pad
        verticalPadding: Style.gap

        Template {
            objectName: "Tab"
            ListCell {
                id: tab
                component: "HorizontalActivityMenuUnit"
                property string name: ""
                property bool selected: false
                implicitWidth: 170
                autoTriggerZone: true
                scale: pressed ? 0.96 : 1

                RemotePicture { id: picture; objectName: "ActivityImage"; anchors.fill: parent; radius: Style.radiusSmall; failIcon: "" }
                Label {
                    anchors.fill: parent
                    anchors.margins: 4
                    visible: picture.status === PictureSlot.Failed
                    text: tab.name
                    horizontalAlignment: Text.AlignHCenter
                    font.pixelSize: Style.caption
                }
                Rectangle {
                    anchors.fill: parent
                    radius: Style.radiusSmall
                    color: tab.selected || !picture.hasPicture ? "transparent" : Qt.alpha(Skin.surface, 0.35)
                    border.width: tab.selected ? 2 : 0
                    border.color: Skin.accent
                }
            }
        }
    }
}
