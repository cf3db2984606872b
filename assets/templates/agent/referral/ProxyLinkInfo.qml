import QtQuick
import Scene
import Ui
import "../centre/overview"

SceneObject {
    component: "ProxyLinkInfo"
    height: blocks.height

    Column {
        id: blocks
        width: parent.width
        spacing: 12
        AgentLinkCard { width: parent.width }
        SocialButtons { width: parent.width }
    }
}
