import QtQuick
import Scene
import Ui

// The box in which a web page asks the player something: by alert, confirm or prompt, or because a link leads
// to another program.
SceneObject {
    id: question
    property var request
    // Named, so that no page can speak for the client.
    property string asker
    readonly property string address: request?.address ?? ""
    // The engine's numbers: 0 tells, 1 asks yes or no, 2 asks for a text, 3 asks before the page is left.
    readonly property int kind: address ? 1 : request?.type ?? 0
    readonly property bool waitsForPause: true
    signal answered

    function answer(agrees) {
        if (agrees)
            request.dialogAccept(kind === 2 ? field.text : "");
        else
            request.dialogReject();
        answered();
    }

    objectName: "PageQuestion"
    shield: true
    Component.onCompleted: {
        if (kind !== 2)
            return;
        field.Activate();
        field.selectAll();
    }

    Rectangle { anchors.fill: parent; color: Skin.overlay }
    Card {
        anchors.centerIn: parent
        width: Math.min(parent.width - 2 * Style.margin, 340)
        height: lines.height + 2 * Style.margin
        radius: Style.radiusLarge

        Column {
            id: lines
            anchors.centerIn: parent
            width: parent.width - 2 * Style.margin
            spacing: Style.pad

            Label {
                objectName: "PageAsker"
                width: parent.width
                visible: text !== ""
                text: question.asker
                horizontalAlignment: Text.AlignHCenter
                // The end of a host tells whose it is.
                elide: Text.ElideLeft
                font { pixelSize: Style.heading; weight: Font.DemiBold }
            }
            Label {
                width: parent.width
                visible: question.address !== "" || question.kind === 3
                textKey: question.address ? "WebPageOpensApp" : "WebPageLeave"
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
            }
            ScrollView {
                width: parent.width
                height: Math.min(words.height, 160)
                visible: words.text !== ""

                Label {
                    id: words
                    article: true
                    width: parent.width
                    text: question.address || (question.request?.message ?? "")
                    horizontalAlignment: Text.AlignHCenter
                    wrapMode: question.address ? Text.WrapAnywhere : Text.Wrap
                }
            }
            TextField {
                id: field
                width: parent.width
                visible: question.kind === 2
                text: question.request?.defaultText ?? ""
                Keys.onReturnPressed: question.answer(true)
                Keys.onEnterPressed: question.answer(true)
            }
            Row {
                spacing: Style.gap
                Button {
                    id: cancel
                    objectName: "PageCancelButton"
                    width: (lines.width - Style.gap) / 2
                    visible: question.kind !== 0
                    kind: "secondary"
                    textKey: "Cancel"
                    onClicked: question.answer(false)
                }
                Button {
                    objectName: "PageConfirmButton"
                    width: cancel.visible ? cancel.width : lines.width
                    textKey: "Confirm"
                    onClicked: question.answer(true)
                }
            }
        }
    }
}
