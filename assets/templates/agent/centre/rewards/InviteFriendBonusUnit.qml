import QtQuick
import Scene
import Ui
import ".."

SceneObject {
    component: "InviteFriendBonusUnit"
    implicitHeight: lines.height

    Column {
        id: lines
        width: parent.width

        Rectangle {
            width: parent.width
            height: Math.max(60, tip.height + Style.pad)
            radius: Style.radius
            color: Skin.surfaceRaised

            Art { objectName: "Icon"; x: 10; anchors.verticalCenter: parent.verticalCenter; name: "gift"; size: 40 }
            Paragraph { id: tip; objectName: "BonusTip"; x: 60; width: bonus.x - x - 4; anchors.verticalCenter: parent.verticalCenter; color: Skin.text }
            AgentAmount { id: bonus; objectName: "BonusAmount"; x: parent.width - width - 12; width: text === "" ? 0 : parent.width * 0.28; height: parent.height; horizontalAlignment: Text.AlignRight }
        }
        Icon { objectName: "Arrow"; x: 20; name: "expand_more"; size: 20; color: Skin.accent }
    }
}
