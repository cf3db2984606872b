import QtQuick
import Scene
import Ui

// A filter tag. In C++ it is a Part<SelectTag>.
SceneObject {
    id: tag
    property bool selected: false
    property bool showFail: false
    property real pictureAspect: 1
    property string selectColorKey: "accent"
    property string notSelectColorKey: "textMuted"
    property alias textKey: label.textKey
    readonly property bool failed: showFail && picture.status === PictureSlot.Failed

    component: "SelectTag"
    implicitWidth: Math.max(Style.touch, 2 * Style.pad + (picture.hasPicture ? picture.width
                                                          : failed ? 20 : Math.ceil(label.implicitWidth)))
    implicitHeight: 44

    ButtonItem {
        id: button
        objectName: "Button"
        anchors.fill: parent
        Rectangle {
            anchors.fill: parent
            anchors.topMargin: 4
            anchors.bottomMargin: 4
            radius: height / 2
            color: tag.selected ? Skin.accentSoft : button.pressed ? Skin.surfaceRaised : Skin.surface
            border.width: 1
            border.color: tag.selected ? Skin.accent : Skin.line
        }
        FitLabel {
            id: label
            objectName: "Text"
            anchors.centerIn: parent
            visible: !picture.hasPicture && !tag.failed
            width: tag.width - Style.pad
            horizontalAlignment: Text.AlignHCenter
            color: Skin[tag.selected ? tag.selectColorKey : tag.notSelectColorKey]
            font.pixelSize: Style.caption
            font.weight: Font.Medium
        }
        PictureSlot {
            id: picture
            objectName: "Image"
            anchors.centerIn: parent
            width: height * tag.pictureAspect
            height: 24
        }
        Icon {
            objectName: "FailImage"
            anchors.centerIn: parent
            visible: tag.failed
            name: "broken_image"
            size: 20
            color: Skin.textMuted
        }
    }
}
