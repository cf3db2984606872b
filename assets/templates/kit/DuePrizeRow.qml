import QtQuick
import Scene
import Ui

// A prize that waits, with the button that claims it. What lies in it stands between the art and the button.
SceneObject {
    id: row

    property alias art: picture.name
    property alias buttonName: button.objectName
    default property alias content: words.data

    width: parent ? parent.width : 0
    height: Math.max(68, words.height + 20)

    data: [
        Rectangle { anchors.fill: parent; radius: Style.radius; color: Skin.accentSoft; border { width: 1; color: Qt.alpha(Skin.goldDeep, 0.6) } },
        Art { id: picture; x: 10; anchors.verticalCenter: parent.verticalCenter; size: 44 },
        Column { id: words; anchors { left: picture.right; leftMargin: 10; right: button.left; rightMargin: Style.gap; verticalCenter: parent.verticalCenter } },
        Button {
            id: button

            anchors { right: parent.right; rightMargin: Style.gap + 2; verticalCenter: parent.verticalCenter }
            width: row.width < 320 ? 80 : 92
            height: 44
            kind: "gold"
            textKey: "Receive"
        }
    ]
}
