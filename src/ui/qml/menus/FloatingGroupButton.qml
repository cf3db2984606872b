import QtQuick
import Scene
import Ui

// A button of a FloatingGroup.
SceneObject {
    id: unit
    // Set by its component while a GIF or an animation stands for the icon.
    property bool moves: false

    component Line: Label {
        width: parent.width
        visible: text !== ""
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.WordWrap
        fontSizeMode: Text.Fit
        minimumPixelSize: 7
        font.pixelSize: 10
    }

    component: "UICollapseButtonDraggableChild"
    height: lines.y + lines.height + (lines.height > 0 ? 4 : 2)

    DraggableButtonItem { id: button; objectName: "ButtonComponent"; anchors.fill: parent }
    Item {
        id: face
        anchors.horizontalCenter: parent.horizontalCenter
        y: 5
        width: 38
        height: 38
        scale: button.pressed ? 0.92 : 1

        Rectangle {
            anchors.fill: parent
            visible: !unit.moves && !picture.hasPicture
            radius: Style.radius
            color: Skin.background
            border.color: Qt.alpha(Skin.accent, 0.35)
            Icon { id: glyph; objectName: "IconGlyph"; anchors.centerIn: parent; size: 22; color: Skin.accent }
        }
        RemotePicture {
            id: picture
            objectName: "Icon"
            anchors.fill: parent
            plate: false
            fillMode: Picture.Fit
            failIcon: glyph.name === "" ? "broken_image" : ""
        }
        GifPicture { objectName: "GifIcon"; anchors.fill: parent }
        Item { objectName: "AnimNode"; anchors.fill: parent }
        Rectangle { objectName: "Reddot"; x: parent.width - 8; y: -2; width: 10; height: 10; radius: 5; color: Skin.danger }
        UnreadCount { countName: "NumberReddotText"; x: parent.width - width + 4; y: -3 }
    }
    Column {
        id: lines
        x: 2
        y: face.y + face.height + 1
        width: parent.width - 2 * x

        Line { objectName: "NameText"; maximumLineCount: 2; elide: Text.ElideRight }
        CountdownLabel {
            objectName: "CountdownText"
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            color: Skin.accent
            font.pixelSize: 10
        }
        Line {
            objectName: "ContentText"
            color: Skin.success
            font.pixelSize: 9
            font.weight: Font.Medium
            maximumLineCount: 4
        }
    }
}
