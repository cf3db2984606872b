import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup
    component: "PopupPhoneVerification"
    titleKey: "PhoneVerificationTitle"

    Column {
        width: popup.bodyWidth
        spacing: Style.pad

        Art { anchors.horizontalCenter: parent.horizontalCenter; name: "shield"; size: popup.height < 700 ? 72 : 104 }
        Label {
            width: parent.width
            textKey: "PhoneVerificationHint"
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
            color: Skin.textMuted
        }
        PhoneVerificationForm { width: parent.width }
    }
}
