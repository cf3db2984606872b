import QtQuick
import Scene
import Ui

WindowFrame {
    id: wnd
    component: "OnlinePaymentWnd"
    titleKey: "OnlinePaymentWndTitle"
    property bool hasArrived: false

    HomeButton {}
    ScrollView {
        anchors.fill: parent
        padding: Style.pad

        PageColumn {
            spacing: 12

            PaymentHead { CountdownTag { objectName: "TimeText"; visible: !wnd.hasArrived } }
            PayCard {
                visible: wnd.hasArrived
                Icon { anchors.horizontalCenter: parent.horizontalCenter; name: "check_circle"; size: 72; color: Skin.success }
                Paragraph { objectName: "ArrivedText"; horizontalAlignment: Text.AlignHCenter; color: Skin.text; font { pixelSize: Style.heading; weight: Font.DemiBold } }
                Button { objectName: "DoneBtn"; width: parent.width; textKey: "Confirm" }
            }
            PayCard {
                visible: !wnd.hasArrived
                Column {
                    objectName: "QRCodeObj"
                    width: parent.width
                    spacing: 12
                    Paragraph { textKey: "OnlinePaymentWndScan"; horizontalAlignment: Text.AlignHCenter; color: Skin.text; font { pixelSize: Style.body; weight: Font.DemiBold } }
                    QrPlate {}
                }
                Paragraph { objectName: "CopyPayCodeText"; visible: copy.visible; horizontalAlignment: Text.AlignHCenter }
                Button { id: copy; objectName: "CopyBtn"; width: parent.width; icon: "content_copy" }
            }
            PayCard { visible: !wnd.hasArrived; Paragraph { objectName: "UseText"; lineHeight: 1.3 } }
        }
    }
}
