import QtQuick
import Scene
import Ui

// Takes no presses: the player plays on below it.
SceneObject {
    component: "ToastWnd"
    anchors.fill: parent

    Item {
        objectName: "UnitGroupRect"
        anchors.horizontalCenter: parent.horizontalCenter
        y: Style.barHeight + Style.pad
        width: Math.min(parent.width - 2 * Style.margin, 420)
        height: 240

        Column { id: group; objectName: "VerticalGroup"; width: parent.width; spacing: Style.gap }
    }
    Template {
        objectName: "ToastUnitTemplate"

        SceneObject {
            id: unit
            objectName: "ToastUnit"
            component: "ToastUnit"
            property bool marked: false
            width: group.width
            height: Math.max(44, toastText.implicitHeight + 24)

            Rectangle {
                anchors.horizontalCenter: parent.horizontalCenter
                width: toastText.x + toastText.contentWidth + Style.margin
                height: parent.height
                radius: Style.radiusLarge
                color: Qt.lighter(Skin.surfaceRaised, 1.25)
                border.color: unit.marked ? Qt.alpha(Skin.accent, 0.6) : Qt.lighter(Skin.line, 1.4)

                Icon {
                    objectName: "ExclamationMark"
                    visible: unit.marked
                    x: Style.pad - 2
                    anchors.verticalCenter: parent.verticalCenter
                    name: "error"
                    size: 20
                    color: Skin.accent
                }
                Label {
                    id: toastText
                    objectName: "ToastText"
                    x: unit.marked ? 42 : Style.margin
                    width: unit.width - x - Style.margin
                    anchors.verticalCenter: parent.verticalCenter
                    wrapMode: Text.Wrap
                }
            }
        }
    }
}
