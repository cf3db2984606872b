import QtQuick
import Scene
import Ui
import "../../kit"

SceneObject {
    id: about

    component: "LobbyAboutUS"
    // At least 1, so that the block has its place on the page before it is filled.
    implicitHeight: Math.max(1, column.height)

    Column {
        id: column
        width: parent.width
        spacing: 10

        Column {
            objectName: "LinkListArea"
            width: parent.width
            visible: false

            SectionHeading { width: parent.width; art: "shield"; textKey: "HomeAboutUs" }
            Grid {
                columns: 2
                spacing: 10

                Template { objectName: "CloneOtherLinkItem"; OtherLinkTile { width: Math.floor((about.width - 10) / 2) } }
            }
        }
        Column {
            objectName: "FollowUs"
            width: parent.width
            visible: false

            SectionHeading { width: parent.width; art: "friends"; textKey: "HomeFollowUs" }
            Card {
                width: parent.width
                height: networks.height + 24

                Flow {
                    id: networks
                    x: 4
                    y: 14
                    width: parent.width - 2 * x

                    Template { objectName: "SocialMediaBtnTemplate"; SocialButton { width: Math.floor(networks.width / 5) } }
                }
            }
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter

            Repeater {
                model: [["PrivacyPolicyButton", "PrivacyPolicyHeaderTitle"], ["TermsOfUseButton", "TermsOfUseHeaderTitle"]]

                ButtonItem {
                    objectName: modelData[0]
                    width: caption.width + 2 * Style.pad
                    height: 44
                    opacity: pressed ? 0.6 : 1

                    Label {
                        id: caption
                        x: Style.pad
                        width: Math.min(implicitWidth, about.width / 2 - 2 * Style.pad)
                        height: parent.height
                        textKey: modelData[1]
                        color: Skin.textMuted
                        font { pixelSize: Style.caption; underline: true }
                    }
                }
            }
        }
    }
}
