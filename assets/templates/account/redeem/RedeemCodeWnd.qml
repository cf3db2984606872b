import QtQuick
import Scene
import Ui

WindowFrame {
    component: "RedeemCodeWnd"
    titleKey: "RedeemCodeWndTitle"

    ScrollView {
        anchors.fill: parent
        padding: Style.pad

        PageColumn {
            Item {
                width: parent.width
                height: cover.hasPicture && cover.implicitWidth > 0 ? width * cover.implicitHeight / cover.implicitWidth : width * 0.42
                HeroCard {
                    anchors.fill: parent
                    visible: !cover.hasPicture
                    Rays { anchors.centerIn: parent; size: parent.height }
                    Art { anchors.centerIn: parent; name: "gift"; size: parent.height * 0.7 }
                }
                RemotePicture { id: cover; objectName: "CoverImage"; anchors.fill: parent; radius: Style.radiusLarge; plate: false; failIcon: "" }
            }
            Card {
                width: parent.width
                height: form.height + 2 * Style.pad
                radius: Style.radiusLarge
                Column {
                    id: form
                    x: Style.pad
                    y: Style.pad
                    width: parent.width - 2 * Style.pad
                    spacing: 12
                    Paragraph { textKey: "RedeemCodeWndHeading"; color: Skin.text; font.pixelSize: Style.title; font.weight: Font.Bold; lineHeight: 1 }
                    InputField { id: code; objectName: "CodeField"; width: parent.width; icon: "confirmation_number"; titleKey: "RedeemCodeWndInput" }
                    Button { objectName: "SubmitButton"; width: parent.width; height: Style.barHeight; kind: "gold"; icon: "redeem"; textKey: "RedeemCodeWndSubmit"; interactable: code.text !== "" }
                }
            }
            Card {
                objectName: "Rules"
                visible: false
                width: parent.width
                height: rules.height + 2 * Style.pad
                radius: Style.radiusLarge
                Column {
                    id: rules
                    x: Style.pad
                    y: Style.pad
                    width: parent.width - 2 * Style.pad
                    spacing: Style.gap
                    Label { textKey: "ActivityRulesTitle"; font.weight: Font.DemiBold }
                    Column {
                        objectName: "originTextObj"
                        width: parent.width
                        Article { objectName: "DescriptionText" }
                    }
                    WebPage { width: parent.width; visible: false }
                }
            }
        }
    }
}
