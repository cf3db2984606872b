import QtQuick
import Scene
import Ui
import "../../assets/templates/kit"

WindowFrame {
    title: "Shared pieces"
    sortingOrder: 500

    Column {
        id: form
        x: Style.pad
        y: Style.pad
        width: parent.width - 2 * Style.pad
        spacing: 12
        AccountField { objectName: "First" }
        AccountField { objectName: "Second" }
        SocialButton { objectName: "Social"; name: "Telegram" }
    }
    RecordList {
        objectName: "Records"
        anchors { top: form.bottom; bottom: parent.bottom }
        width: parent.width
        Template {
            objectName: "Row"
            ListCell { card: true; implicitHeight: 56 }
        }
    }
}
