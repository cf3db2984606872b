import QtQuick
import Scene
import Ui
import ".."

WindowFrame {
    component: "SecurityCenterBindWnd"
    titleKey: "SecurityCenterWithdrawalAccount"

    ScrollView {
        anchors.fill: parent
        padding: Style.pad

        PageColumn {
            AccountBanner { art: "wallet"; headingName: "ChannelText"; hintKey: "SecurityCenterBindHint" }
            Card {
                width: parent.width
                height: form.height + 2 * Style.pad
                radius: Style.radiusLarge
                SecurityCenterBind { id: form; objectName: "Form"; x: Style.pad; y: Style.pad; width: parent.width - 2 * Style.pad }
            }
        }
    }
}
