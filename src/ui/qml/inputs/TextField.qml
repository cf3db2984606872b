import QtQuick
import Scene
import Ui

// A text input in its frame; code binds it as Part<TextFieldItem>. What a template puts into it stands at its
// end: a clear button, a unit, a send button. InputField adds a title and the frame colours by key.
TextFieldItem {
    id: field
    property alias placeholderKey: hint.textKey
    property bool showsPlaceholder: true
    // A symbol, and items such as a currency sign, before the text.
    property string icon: ""
    property alias leading: leadingRow.data
    default property alias trailing: trailingRow.data

    forSearch: icon === "search"
    width: 240
    height: Style.touch + 4
    leftPadding: leadingRow.x + (leadingRow.width > 0 ? leadingRow.width + Style.gap : 0)
    rightPadding: Math.max(Style.pad, trailingRow.width + 6)
    verticalAlignment: TextInput.AlignVCenter
    color: whole.active ? "transparent" : readOnly || !enabled ? Skin.textMuted : Skin.text
    selectionColor: Skin.accent
    selectedTextColor: Skin.onAccent
    passwordCharacter: "•"
    font.family: Style.font
    font.pixelSize: Style.body + 1

    children: [
        Item {
            id: frame
            objectName: "FrameImage"
            property color color: field.editing ? Skin.accent : Skin.line
            anchors.fill: parent
            Rectangle {
                anchors.fill: parent
                radius: Style.radius
                color: "transparent"
                border.width: field.editing ? 2 : 1
                border.color: frame.color
            }
        },
        Rectangle {
            objectName: "FrameImage"
            z: -1
            anchors.fill: parent
            radius: Style.radius
            color: field.readOnly || !field.enabled ? Skin.surface : Skin.background
        },
        Row {
            id: leadingRow
            x: Style.pad
            height: field.height
            spacing: Style.gap
            Icon {
                visible: field.icon !== ""
                name: field.icon
                size: 20
                height: field.height
                color: field.editing ? Skin.accent : Skin.textMuted
            }
        },
        // The template names the hint by key, code sets its text.
        Label { id: hint; visible: false; onTextChanged: () => field.placeholder = hint.text },
        FitLabel {
            objectName: "Placeholder"
            visible: field.showsPlaceholder && field.text === "" && field.preeditText === ""
            x: field.leftPadding
            width: field.width - field.leftPadding - field.rightPadding
            y: field.topPadding
            height: field.height - field.topPadding
            text: field.placeholder
            horizontalAlignment: field.horizontalAlignment
            color: Skin.textMuted
        },
        // A text that can't be edited can't be scrolled either. One that is too long goes on in another line, so
        // that the player can compare all of an account. An amount gets smaller instead.
        Loader {
            id: whole
            x: field.leftPadding
            y: field.topPadding + 4
            width: field.width - field.leftPadding - field.rightPadding
            height: field.height - y - 4
            active: field.readOnly && field.echoMode === TextInput.Normal && field.contentWidth > width
            sourceComponent: FitLabel {
                objectName: "WholeText"
                text: field.text
                wrapMode: field.contentType === TextFieldItem.DecimalNumber ? Text.NoWrap : Text.Wrap
                fontSizeMode: Text.Fit
                color: Skin.textMuted
                font.pixelSize: field.font.pixelSize
            }
        },
        Row {
            id: trailingRow
            anchors.right: parent.right
            anchors.rightMargin: 2
            height: field.height
        }
    ]
}
