import QtQuick
import Scene
import Ui
import ".."

SceneObject {
    id: row
    property alias place: badge.place
    property bool robot: false
    property bool own: false
    property bool ruled: y > 0
    property bool showsPrize: true

    component: "JackpotRankSheetUnit"
    width: parent.width
    height: 52
    visible: false

    Rectangle { anchors { fill: parent; leftMargin: -Style.gap; rightMargin: -Style.gap } visible: row.own; radius: Style.radius; color: Skin.accentSoft }
    Rectangle { width: parent.width; height: 1; visible: !row.own && row.ruled; color: Skin.line }
    JackpotPlace { id: badge; anchors.verticalCenter: parent.verticalCenter }
    RemotePicture {
        id: avatar
        objectName: "PlayerIcon"
        x: 36
        anchors.verticalCenter: parent.verticalCenter
        width: 32
        height: 32
        radius: 16
        failIcon: ""
        Icon { anchors.centerIn: parent; visible: !avatar.hasPicture; name: row.robot ? "smart_toy" : "person"; size: 20; color: Skin.textMuted }
    }
    Column {
        x: 76
        anchors.verticalCenter: parent.verticalCenter
        width: score.x - x - 4
        Label { objectName: "IDText"; width: parent.width; color: row.own ? Skin.accent : Skin.text; font.pixelSize: Style.caption; font.weight: Font.DemiBold }
        FitLabel { width: parent.width; visible: row.robot; textKey: "JackpotRankRobot"; color: Skin.warning; font.pixelSize: Style.caption - 1 }
        Label { width: parent.width; visible: row.own; textKey: "JackpotRankSelf"; color: Skin.textMuted; font.pixelSize: Style.caption - 1 }
    }
    FitLabel {
        id: score
        objectName: "ScoreAmount"
        x: parent.width * (row.showsPrize ? 0.58 : 0.79)
        width: parent.width * 0.21
        height: parent.height
        horizontalAlignment: Text.AlignRight
        color: row.own ? Skin.accent : Skin.text
        font.pixelSize: Style.caption
    }
    FitLabel {
        objectName: "RewardAmount"
        visible: row.showsPrize
        x: parent.width * 0.81
        width: parent.width - x
        height: parent.height
        horizontalAlignment: Text.AlignRight
        color: badge.medal >= 0 ? Skin.money : Skin.text
        font.pixelSize: Style.caption
        font.weight: Font.Bold
    }
}
