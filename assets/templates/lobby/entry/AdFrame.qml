import QtQuick
import Scene
import Ui

// A poster on the dimmed screen. One that is too tall scrolls; the button that closes it stays in view below.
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
            NumberAnimation on opacity { from: 0; to: 1; duration: Style.quick }
        }
    }
    SafeArea { id: safe }
    Column {
        anchors.centerIn: safe
        width: Math.min(safe.width - 2 * Style.margin - Style.pad, 420)
        spacing: Style.pad
        transform: Rise {}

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

            PageDots { anchors.horizontalCenter: parent.horizontalCenter; count: popup.pageCount; page: popup.pageIndex }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: Style.gap

                TickButton {
                    objectName: "AdNotShowToggle"
                    visible: false
                    checked: popup.hiddenToday
                    widest: footer.width - Style.gap - Style.touch
                    padding: Style.pad
                    textKey: "DoNotShowAgainToday"
                    ink: Skin.text
                    Rectangle { z: -1; anchors.fill: parent; radius: height / 2; color: Skin.surface }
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
