import QtQuick
import Scene
import Ui

SceneObject {
    component: "PopupCostDetailsHelpUnit"
    width: parent.width
    height: Style.touch

    Rectangle { anchors.fill: parent; radius: Style.radiusSmall; color: tag.visible ? Skin.accentSoft : Skin.surfaceRaised }
    Row {
        x: 12
        height: parent.height
        spacing: Style.gap
        Label { objectName: "TypeNameText"; width: Math.min(implicitWidth, rate.x - 20 - (tag.visible ? tag.width + Style.gap : 0)); height: parent.height }
        Label {
            id: tag
            objectName: "Recommend"
            anchors.verticalCenter: parent.verticalCenter
            height: 20
            leftPadding: Style.gap
            rightPadding: Style.gap
            textKey: "AuditRateRecommend"
            color: Skin.onGold
            font { pixelSize: Style.tiny; weight: Font.Bold }
            Rectangle { z: -1; anchors.fill: parent; radius: 10; color: Skin.gold }
        }
    }
    Label { id: rate; objectName: "RateText"; anchors.right: percent.left; height: parent.height; color: Skin.money; font.weight: Font.Bold }
    Label { id: percent; anchors { right: parent.right; rightMargin: 12 } height: parent.height; text: "%"; color: Skin.money; font.weight: Font.Bold }
}
