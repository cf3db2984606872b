import QtQuick
import Scene
import Ui

// A menu of entries and groups. Its children are the Templates that they name. In C++ it is a Part<UIExpand>.
SceneObject {
    property alias spacing: content.spacing

    component: "UIExpand"
    implicitHeight: content.height

    Column { id: content; objectName: "Content"; width: parent.width; spacing: Style.gap }
    Template { objectName: "Group"; ExpandGroup {} }
}
