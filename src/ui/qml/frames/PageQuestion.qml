import QtQuick
import Scene
import Ui

// What a web page's script asks with alert, confirm or prompt. It covers that page and nothing else.
SceneObject {
    id: question
    property var request
    // The engine's numbers: 0 tells, 1 asks yes or no, 2 asks for a text, 3 asks before the page is left.
    readonly property int kind: request ? request.type : 0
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
                width: parent.width
                text: question.request ? question.request.message : ""
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
                maximumLineCount: 8
            }
            TextField {
                id: field
                width: parent.width
                visible: question.kind === 2
                text: question.request ? question.request.defaultText : ""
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
