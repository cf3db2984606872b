import QtQuick
import Scene
import Ui
import "../../kit"

SceneObject {
    id: social
    component: "SocialButtons"
    height: room.height

    // The height counts even while another window covers the page, when nothing in this column is visible.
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
                    // The buttons are so wide that the last one in view is cut, which tells that there are
                    // more.
                    Template { objectName: "SocialMediaBtnTemplate"; SocialButton { width: Math.min(68, Math.floor(social.width / 5.6)) } }
                }
            }
        }
    }
}
