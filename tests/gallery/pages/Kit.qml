import QtQuick
import Scene
import Ui
import "../../../assets/templates/kit"

// The kit's popups and windows are pictured by its own tests, in build/screens/kit/.
WindowFrame {
    title: "Kit"
    component: "KitPage"

    Column {
        anchors { fill: parent; margins: Style.pad }
        spacing: 12
        AccountField { objectName: "Phone" }
        AccountField { objectName: "Bank" }
        TimePicker { objectName: "Picker"; width: parent.width }
        HeroCard {
            width: parent.width
            height: 112
            Row {
                anchors.centerIn: parent
                Repeater {
                    model: ["coins", "ticket", "gift"]
                    RewardIcon { art: modelData; size: 88 }
                }
            }
        }
        Button { width: parent.width; kind: "gold"; textKey: "Check" }
        SocialButton { name: "Telegram" }
    }
}
