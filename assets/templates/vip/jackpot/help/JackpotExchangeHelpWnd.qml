import QtQuick
import Scene
import Ui
import ".."

JackpotHelpFrame {
    id: help
    property bool failed: false

    component: "JackpotExchangeHelpWnd"
    titleKey: "JackpotExchangeHelpTitle"
    art: "wallet"

    JackpotHelpCard {
        objectName: "WhatIs"
        Paragraph { objectName: "WhatIsContent" }
    }
    JackpotHelpCard {
        objectName: "HowItWorks"
        Column {
            objectName: "originTextObj"
            width: parent.width
            Article { objectName: "JackpotContent" }
        }
        WebPage { width: parent.width; visible: false }
        JackpotFailure { visible: help.failed }
    }
    ValidBetTable { objectName: "PopupValidBetInfo" }
}
