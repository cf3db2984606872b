import QtQuick
import Scene
import Ui

PopupFrame {
    id: popup

    component: "PopupJackpotHelp"

    ScrollView {
        width: popup.bodyWidth
        height: Math.min(implicitHeight, popup.bodyRoom)

        Column {
            width: popup.bodyWidth
            spacing: Style.pad

            HeroCard {
                width: parent.width
                height: 112
                radius: Style.radius

                Rays { anchors.centerIn: parent; size: 110 }
                Art { anchors { centerIn: parent; horizontalCenterOffset: -76; verticalCenterOffset: 12 } name: "ticket"; size: 52 }
                Art { anchors { centerIn: parent; horizontalCenterOffset: 76; verticalCenterOffset: 12 } name: "wallet"; size: 52 }
                Art { anchors.centerIn: parent; name: "coins"; size: 88 }
            }
            Paragraph { objectName: "HelpContentText" }
            Column {
                objectName: "GetGameMoney"
                width: parent.width
                visible: false

                Label { objectName: "ApiTitleText"; width: parent.width; bottomPadding: 4; wrapMode: Text.Wrap; font.weight: Font.Bold }
                ValidBetColumns {}
                Template { objectName: "HelpUnitTemplate"; JackpotHelpUnit {} }
            }
        }
    }
}
