import QtQuick
import Scene
import Ui

// The ground of every card: its face, and below that whatever lies in it.
SceneObject {
    id: plate
    property alias face: cardFace
    // The height of what lies below the face.
    property real footHeight: 0
    default property alias foot: footItem.data

    implicitHeight: 2 * Style.pad + cardFace.implicitHeight + footHeight

    children: [
        Card { anchors.fill: parent; border.color: Qt.tint(Skin.line, Qt.alpha(cardFace.hue, 0.25)) },
        CardFace { id: cardFace; objectName: "Face"; x: Style.pad; y: Style.pad; width: plate.width - 2 * x; height: implicitHeight },
        Item { id: footItem; x: Style.pad; y: cardFace.y + cardFace.height; width: cardFace.width; height: plate.footHeight }
    ]
}
