import QtQuick
import Scene
import Ui

// A poster on the dimmed screen. One that is too tall scrolls; what closes it stays in view below.
SceneObject {
    id: popup
    property bool hiddenToday: false
    property string adName: ""
    property int pageIndex: 0
    property int pageCount: 1

    anchors.fill: parent
    shield: true

    ButtonItem {
        objectName: "BackgroundButton"
        anchors.fill: parent
        Rectangle {
            anchors.fill: parent
            color: Skin.overlay
            NumberAnimation on opacity { from: 0; to: 1; duration: Style.smooth }
        }
    }
    SafeArea { id: safe }
    Column {
        anchors.centerIn: safe
        width: Math.min(safe.width - 2 * Style.margin - Style.pad, 420)
        spacing: Style.pad
        NumberAnimation on scale { from: 0.92; to: 1; duration: Style.smooth; easing.type: Easing.OutBack }

        ScrollView {
            objectName: "AdScroll"
            width: parent.width
            height: Math.min(poster.height, safe.height - 2 * Style.margin - footer.height - Style.pad)

            ButtonItem {
                id: poster
                objectName: "AdImageButton"
                width: parent.width
                height: width * (picture.hasPicture ? picture.implicitHeight / picture.implicitWidth : 4 / 3)
                scale: pressed ? 0.98 : 1

                RemotePicture { id: picture; objectName: "AdImage"; anchors.fill: parent; radius: Style.radiusLarge; failIcon: "" }
                Column {
                    visible: picture.status === PictureSlot.Failed
                    anchors.centerIn: parent
                    width: parent.width - 2 * Style.margin
                    spacing: Style.gap

                    Art { anchors.horizontalCenter: parent.horizontalCenter; name: "gift"; size: 140 }
                    Label {
                        width: parent.width
                        text: popup.adName
                        horizontalAlignment: Text.AlignHCenter
                        wrapMode: Text.Wrap
                        font.pixelSize: Style.title
                        font.weight: Font.DemiBold
                    }
                    Label {
                        width: parent.width
                        textKey: "AdPictureMissing"
                        horizontalAlignment: Text.AlignHCenter
                        wrapMode: Text.Wrap
                        color: Skin.textMuted
                    }
                }
            }
        }
        Column {
            id: footer
            width: parent.width
            spacing: Style.pad - 4

            Row {
                visible: popup.pageCount > 1
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 6
                Repeater {
                    model: popup.pageCount
                    Rectangle {
                        required property int index
                        width: index === popup.pageIndex ? 20 : 6
                        height: 6
                        radius: 3
                        color: index === popup.pageIndex ? Skin.gold : Skin.onHeroMuted
                        Behavior on width { NumberAnimation { duration: Style.smooth } }
                    }
                }
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: Style.gap

                ButtonItem {
                    objectName: "AdNotShowToggle"
                    visible: false
                    width: toggleText.x + toggleText.width + Style.pad
                    height: Style.touch

                    Rectangle { anchors.fill: parent; radius: height / 2; color: Skin.surface }
                    CheckMark { id: mark; x: Style.pad; checked: popup.hiddenToday; anchors.verticalCenter: parent.verticalCenter }
                    Label {
                        id: toggleText
                        x: mark.x + mark.width + Style.gap
                        width: Math.min(implicitWidth, footer.width - x - Style.pad - Style.gap - Style.touch)
                        anchors.verticalCenter: parent.verticalCenter
                        textKey: "DoNotShowAgainToday"
                        wrapMode: Text.Wrap
                        font.pixelSize: Style.caption
                    }
                }
                IconButton {
                    objectName: "CloseButton"
                    icon: "close"
                    color: Skin.text
                    Rectangle { z: -1; anchors.fill: parent; radius: height / 2; color: Skin.surface }
                }
            }
        }
    }
}
