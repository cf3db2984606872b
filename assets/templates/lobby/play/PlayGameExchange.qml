import QtQuick
import Scene
import Ui
import "../../vip/jackpot/exchange"

SceneObject {
    component: "PlayGameExchange"
    anchors.fill: parent

    Template { objectName: "ExchangeTemplate"; PopupJackpotExchange {} }
    Template {
        objectName: "TaskProgressTemplate"

        PopupFrame {
            id: progress
            component: "TaskProgressWnd"
            titleKey: "JackpotExchangeTitle"

            TaskProgress { objectName: "TaskProgress"; width: progress.bodyWidth }
        }
    }
    Template {
        objectName: "RemindTemplate"

        PopupFrame {
            id: remind
            component: "PlayGameRemindWnd"
            titleKey: "PopPromptTitleRemind"

            Column {
                width: remind.bodyWidth
                spacing: Style.pad

                Art { anchors.horizontalCenter: parent.horizontalCenter; name: "bell"; size: 96 }
                Label { objectName: "ContentText"; width: parent.width; wrapMode: Text.Wrap; horizontalAlignment: Text.AlignHCenter; font { pixelSize: Style.heading; weight: Font.DemiBold } }
                Button { objectName: "ConfirmButton"; width: parent.width; textKey: "Confirm" }
            }
        }
    }
}
