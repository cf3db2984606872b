import QtQuick
import Scene
import Ui

WindowFrame {
    id: window
    property bool depositArrived: false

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
                    Paragraph { textKey: window.depositArrived ? "OnlinePaymentWndArrived" : "OnlinePaymentWndScan"; horizontalAlignment: Text.AlignHCenter; color: window.depositArrived ? Skin.warning : Skin.text; font { pixelSize: Style.body; weight: Font.DemiBold } }
                    QrPlate {}
                }
                Paragraph { objectName: "CopyPayCodeText"; visible: copy.visible; horizontalAlignment: Text.AlignHCenter }
                Button { id: copy; objectName: "CopyBtn"; width: parent.width; icon: "content_copy" }
            }
            PayCard { Paragraph { objectName: "UseText"; lineHeight: 1.3 } }
        }
    }
}
