import QtQuick
import Scene
import Ui
import "../../kit"

SceneObject {
    id: social
    component: "SocialButtons"
    height: room.height

    // It counts the block also while another window covers the page.
    Column {
        id: room
        width: parent.width

        Card {
            objectName: "SharLinkBlock"
            width: parent.width
            height: 96
            visible: false

            ScrollView {
                anchors.centerIn: parent
                width: Math.min(parent.width - 2, buttons.width + Style.gap)
                height: 72
                horizontal: true
                horizontalPadding: 4
                Row {
                    id: buttons
                    // A button that is cut tells that there are more.
                    Template { objectName: "SocialMediaBtnTemplate"; SocialButton { width: Math.min(68, Math.floor(social.width / 5.6)) } }
                }
            }
        }
    }
}
