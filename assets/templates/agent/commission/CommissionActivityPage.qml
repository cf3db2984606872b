import QtQuick
import Scene
import Ui
import ".."

SceneObject {
    component: "CommissionActivityPage"
    implicitHeight: picture.height
    visible: picture.status !== PictureSlot.Failed

    AgentBanner { id: picture; objectName: "ActivityImage"; width: parent.width }
}
