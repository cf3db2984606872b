import QtQuick
import Scene
import Ui

// The input of a form; code binds it as Part<InputFieldButton>. Its title rests in the empty field and rises
// above the text. What a template puts into it stands at its end.
SceneObject {
    id: unit
    component: "InputFieldButton"

    property alias title: titleText.text
    property alias titleKey: titleText.textKey
    property alias placeholderKey: input.placeholderKey
    property alias text: input.text
    property alias icon: input.icon
    property alias contentType: input.contentType
    property alias characterLimit: input.characterLimit
    property alias readOnly: input.readOnly
    property alias clearable: clear.visible
    property alias leading: input.leading
    default property alias trailing: input.trailing
    // The items that stand above the frame.
    property alias above: aboveItem.data

    // The placeholder goes as soon as the editing begins.
    property bool isEnableEffects: false
    // Off for a field whose frame only tells right from wrong.
    property bool isSwitchFrameColor: true
    property string notSelectKey: "line"
    property string selectKey: "accent"
    property string titleNotSelectKey: "e09"
    property string titleSelectKey: "b03"

    readonly property bool hasOwnPlaceholder: input.placeholder !== "" && input.placeholder !== title
    readonly property bool raised: title !== "" && (input.editing || input.text !== "" || hasOwnPlaceholder)

    width: 240
    height: input.y + input.height

    children: [
        Item {
            id: aboveItem
            width: unit.width
            height: childrenRect.height
        },
        TextField {
            id: input
            objectName: "InputField"
            y: aboveItem.height
            width: unit.width
            height: Style.barHeight
            topPadding: unit.title !== "" ? 16 : 0
            showsPlaceholder: unit.hasOwnPlaceholder && !(unit.isEnableEffects && editing)
            ClearButton { id: clear; objectName: "Clear" }
        },
        FitLabel {
            id: titleText
            objectName: "FieldTitle"
            x: input.leftPadding
            y: input.y + (unit.raised ? 6 : 0)
            width: input.width - input.leftPadding - input.rightPadding
            height: unit.raised ? 18 : input.height
            font.pixelSize: unit.raised ? Style.tiny : Style.body
        }
    ]
}
