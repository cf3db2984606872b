import QtQuick
import Scene
import Ui

JackpotHelpFrame {
    component: "JackpotLotteryHelpWnd"
    titleKey: "JackpotLotteryHelpTitle"
    art: "ticket"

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
    }
    ValidBetTable { objectName: "PopupValidBetInfo" }
}
