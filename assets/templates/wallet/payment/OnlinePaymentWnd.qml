import QtQuick
import Scene
import Ui

WindowFrame {
    id: window
    property string warning: ""

    component: "OnlinePaymentWnd"
    titleKey: "OnlinePaymentWndTitle"

    HomeButton {}
    ScrollView {
        anchors.fill: parent
        padding: Style.pad

        PageColumn {
            spacing: 12

            PaymentHead { CountdownTag { objectName: "TimeText" } }
            PayCard {
                Column {
                    objectName: "QRCodeObj"
                    width: parent.width
                    spacing: 12
                    Paragraph { visible: window.warning === ""; textKey: "OnlinePaymentWndScan"; horizontalAlignment: Text.AlignHCenter; color: Skin.text; font { pixelSize: Style.body; weight: Font.DemiBold } }
                    Paragraph { text: window.warning; horizontalAlignment: Text.AlignHCenter; color: Skin.warning; font { pixelSize: Style.body; weight: Font.DemiBold } }
                    QrPlate {}
                }
                Paragraph { objectName: "CopyPayCodeText"; visible: copy.visible; horizontalAlignment: Text.AlignHCenter }
                Button { id: copy; objectName: "CopyBtn"; width: parent.width; icon: "content_copy" }
            }
            PayCard { Paragraph { objectName: "UseText"; lineHeight: 1.3 } }
        }
    }
}
