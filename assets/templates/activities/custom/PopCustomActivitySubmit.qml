import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    component: "PopCustomActivitySubmit"
    titleKey: "CustomActivitySubmitTitle"

    Column {
        width: popup.bodyWidth
        spacing: Style.pad

        ScrollView {
            width: parent.width
            height: Math.min(implicitHeight, popup.bodyRoom - submit.height - Style.pad)
            Column {
                width: parent.width
                spacing: 4

                Item {
                    width: parent.width
                    height: Math.max(56, hint.height) + 12
                    Art { name: "gift"; size: 56 }
                    Paragraph { id: hint; x: 68; y: Math.max(0, (56 - height) / 2); width: parent.width - x; textKey: "CustomActivitySubmitHint" }
                }
                Template {
                    objectName: "QNATemplate"
                    SceneObject {
                        id: row
                        property bool missing: false
                        component: "CustomActivityQNA"
                        width: parent ? parent.width : 0
                        // There is always room for the tip below the field, so that nothing moves under the
                        // finger when it comes.
                        height: answer.y + answer.height + 22

                        Paragraph { id: question; objectName: "QuestionText"; color: Skin.text; font { pixelSize: Style.body; weight: Font.DemiBold } }
                        InputField { id: answer; objectName: "AnswerField"; y: question.height + 6; width: parent.width; placeholderKey: "CustomActivityAnswer" }
                        Label { objectName: "TipsText"; x: 4; anchors.bottom: parent.bottom; width: parent.width - x; height: 20; visible: row.missing; textKey: "CustomActivityAnswerNeeded"; color: Skin.danger; font.pixelSize: Style.tiny }
                    }
                }
            }
        }
        Button { id: submit; objectName: "SubmitBtn"; width: parent.width; icon: "send"; textKey: "CustomActivitySubmit" }
    }
}
