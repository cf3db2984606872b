import QtQuick
import Scene
import Ui

WindowFrame {
    component: "TransferPaymentWnd"
    titleKey: "TransferPaymentWndTitle"

    HomeButton {}
    ScrollView {
        anchors { top: parent.top; bottom: foot.top }
        width: parent.width
        padding: Style.pad

        PageColumn {
            spacing: 12

            PaymentHead {}
            PayCard {
                spacing: Style.gap
                Label { textKey: "TransferPaymentWndPayee"; font.weight: Font.DemiBold }
                Template {
                    objectName: "InfoUnitTemplate"
                    SceneObject {
                        component: "TransferPaymentInfoUnit"
                        width: parent ? parent.width : 0
                        height: lines.height + 12

                        Rectangle { anchors.fill: parent; radius: Style.radiusSmall + 2; color: Skin.surfaceRaised }
                        Column {
                            id: lines
                            x: 12
                            y: 6
                            width: copy.x - x
                            spacing: 2
                            Paragraph { objectName: "InfoTitle"; lineHeight: 1; font.pixelSize: Style.tiny }
                            Paragraph { objectName: "ContentText"; lineHeight: 1; color: Skin.text; font { pixelSize: Style.body + 1; weight: Font.DemiBold } }
                        }
                        IconButton { id: copy; objectName: "CopyBtn"; anchors { right: parent.right; verticalCenter: parent.verticalCenter } icon: "content_copy"; size: 20; color: Skin.accent }
                    }
                }
            }
            PayCard {
                objectName: "QRCodeObj"
                QrPlate { id: plate; width: 188 }
                Button { objectName: "DownloadQRCodeBtn"; width: parent.width; interactable: plate.hasPicture; kind: "secondary"; icon: "download"; textKey: "TransferPaymentWndSaveQRCode" }
            }
            PayAccountForm { objectName: "Form" }
            PayCard {
                visible: guide.text !== ""
                spacing: Style.gap
                Label { textKey: "TransferPaymentWndGuide"; font.weight: Font.DemiBold }
                Article { id: guide; objectName: "GuideText"; lineHeight: 1.3 }
            }
            DepositSummary { objectName: "Summary" }
        }
    }
    SubmitBar {
        id: foot
        kind: "gold"

        Paragraph { objectName: "PaidText"; horizontalAlignment: Text.AlignHCenter; color: Skin.text }
    }
}
