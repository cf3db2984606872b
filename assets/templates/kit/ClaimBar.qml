import QtQuick
import Scene
import Ui

// The foot of an activity: the button that pays or leads on, and beside it "BarAmount" once that has a text.
Item {
    id: bar
    property alias captionKey: caption.textKey
    property alias buttonKey: button.textKey
    property alias buttonName: button.objectName
    property alias icon: button.icon
    property alias kind: button.kind

    width: parent.width
    height: 52

    Column {
        id: figure
        width: parent.width * 0.42
        anchors.verticalCenter: parent.verticalCenter
        visible: amount.text !== ""
        Label { id: caption; width: parent.width; color: Skin.textMuted; font.pixelSize: Style.caption }
        CountUp { id: amount; objectName: "BarAmount"; width: parent.width; font.pixelSize: Style.title + 2 }
    }
    Button {
        id: button
        objectName: "ClaimButton"
        anchors { fill: parent; leftMargin: figure.visible ? figure.width + Style.gap : 0 }
        kind: "gold"
        textKey: "Receive"
        Shine { visible: button.interactable && button.kind === "gold" }
    }
}
