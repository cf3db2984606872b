import QtQuick
import Scene
import "../../../assets/templates/account"

SceneObject {
    id: page
    component: "CaptchaGallery"
    anchors.fill: parent

    Repeater {
        model: ["", "WORD"]
        Item {
            y: index * height
            width: page.width
            height: page.height / 2
            VerificationUnit { objectName: "Popup"; property string type: modelData }
        }
    }
}
