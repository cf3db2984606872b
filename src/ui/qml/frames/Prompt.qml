import QtQuick
import Scene
import Ui

// The message box, as the built-in and the downloaded prompt share it.
PopupFrame {
    id: prompt
    component: "PopPrompt"
    cardWidth: Math.min(width - 2 * Style.margin - Style.gap, 380)
    // The area that shows an HTML message in place of the plain text.
    property alias page: pageArea.data

    ScrollView {
        id: message
        objectName: "ContentScrollRect"
        width: parent.width
        height: Math.min(contentText.visible ? contentText.height : pageArea.height, 420, prompt.bodyRoom - footer.height - Style.pad)
        interactive: range.y > 0

        Label {
            id: contentText
            objectName: "ContentText"
            article: true
            width: parent.width
            height: Math.max(implicitHeight, Style.touch)
            wrapMode: Text.Wrap
            lineHeight: 1.15
        }
        Item { id: pageArea; visible: !contentText.visible; width: parent.width; height: childrenRect.height }
    }
    // Says that the message goes on.
    Rectangle {
        visible: message.offset.y < message.range.y - 1
        anchors.bottom: message.bottom
        width: parent.width
        height: Style.touch
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(Skin.surface, 0) }
            GradientStop { position: 1; color: Skin.surface }
        }
    }
    Column {
        id: footer
        y: message.height + Style.pad
        width: parent.width
        spacing: Style.gap

        Label {
            objectName: "RemindText"
            width: parent.width
            padding: Style.gap + 2
            wrapMode: Text.Wrap
            horizontalAlignment: Text.AlignHCenter
            color: Skin.accent
            font.pixelSize: Style.caption

            Rectangle { z: -1; anchors.fill: parent; radius: Style.radiusSmall; color: Skin.accent; opacity: 0.1 }
        }
        TickButton { objectName: "NotShowToggle"; anchors.horizontalCenter: parent.horizontalCenter }
        // Two buttons stand side by side where both captions fit; otherwise each has a line of its own.
        Grid {
            id: buttons
            readonly property var shown: [confirm, second, unable, cancel].filter(button => button.visible)  // qmllint disable
            readonly property real half: (width - spacing) / 2
            readonly property real cell: columns === 2 ? half : width
            width: parent.width
            topPadding: 4
            spacing: Style.gap + 2
            layoutDirection: Qt.RightToLeft
            columns: shown.length === 2 && shown.every(button => button.textWidth <= half - 2 * Style.gap) ? 2 : 1

            Button { id: confirm; objectName: "ComfirmBtn"; width: buttons.cell }
            Button { id: second; objectName: "DoubleComfirmBtn"; width: buttons.cell; kind: confirm.visible ? "secondary" : "primary" }
            Button {
                id: unable
                objectName: "UnableComfirmBtn"
                // The button looks disabled, yet answers a tap.
                property string lookExempt: "contrast"
                width: buttons.cell
                kind: "secondary"
                opacity: 0.55
            }
            Button { id: cancel; objectName: "CancelBtn"; width: buttons.cell; kind: "secondary" }
        }
    }
}
